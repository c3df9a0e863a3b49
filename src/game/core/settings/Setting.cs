namespace Velmora.Game.Core.Settings;

/// <summary>A value that outlasts the game: its name among the preferences, its kind, and what it is until somebody sets it.</summary>
/// <typeparam name="T">A number, a text, a choice, or yes and no.</typeparam>
public sealed class Setting<T>(string name, T or) where T : notnull
{
    public string Name => name;

    /// <summary>Of the game whose frame is running.</summary>
    public T Value { get => Read(App.Current.Preferences, or); set => Write(App.Current.Preferences, value); }

    public void Forget() => App.Current.Preferences.Delete(name);

    /// <summary>For a value whose beginning depends on others.</summary>
    public T Get(T or) => Read(App.Current.Preferences, or);

    /// <summary>For those who are called at any time, and from anywhere.</summary>
    public T Read(Preferences stored) => Read(stored, or);

    public void Write(Preferences stored, T value)
    {
        if (value is string text) stored.Set(name, text);
        else if (value is float number) stored.Set(name, number);
        else stored.Set(name, Convert.ToInt32(value));
    }

    T Read(Preferences stored, T or) => (T)(or switch
    {
        bool yes => stored.Get(name, yes ? 1 : 0) == 1,
        int number => stored.Get(name, number),
        float number => stored.Get(name, number),
        string text => stored.Get(name, text),
        Enum choice => Enum.ToObject(typeof(T), stored.Get(name, Convert.ToInt32(choice))),
        _ => throw new NotSupportedException($"{name} is a {typeof(T).Name}, which the preferences cannot keep"),
    });
}
