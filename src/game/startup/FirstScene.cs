namespace Velmora.Game.Startup;

/// <summary>What both ways into the game have in common: the game's name, and at most one page at a time before it.</summary>
/// <param name="goOn">Leads out of the scene.</param>
public abstract class FirstScene(Action goOn) : Component
{
    bool isLeaving;

    protected LogoPage Logo { get; } = new();

    /// <summary>Null where only the game's name stands.</summary>
    protected Panel? Page { get; private set; }

    protected Canvas Build(params ReadOnlySpan<Panel> pages)
    {
        var scene = new Canvas("Loading") { this, Logo.Build() };
        foreach (var page in pages) scene.Add(page.With(p => p.Active = false));
        return scene;
    }

    protected void Turn(Component? next)
    {
        Page?.Close();
        Page = (Panel?)next?.Node;
        Page?.Open();
    }

    /// <summary>Only once: with two services behind it, an answer can come twice.</summary>
    protected void GoOn()
    {
        if (isLeaving) return;
        isLeaving = true;
        Turn(null);
        goOn();
    }
}
