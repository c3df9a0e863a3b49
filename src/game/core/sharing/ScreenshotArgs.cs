namespace Velmora.Game.Core.Sharing;

/// <summary>A picture that is worth showing around. A button shares it: <c>new("SHARE", new ScreenshotArgs(ScreenshotType.RankUp).Share)</c>.</summary>
public sealed record ScreenshotArgs(ScreenshotType ScreenshotType)
{
    /// <summary>Sets the scene, if it has to be set.</summary>
    public Action? PreClickAction { get; init; }
    public float PreClickActionWaitSeconds { get; init; } = 0.5f;
    /// <summary>Clears it again, also when there was no picture.</summary>
    public Action? PostClickAction { get; init; }
    public float PostClickActionDelaySeconds { get; init; } = 0.5f;

    public void Share() => App.Current.Find<IShareManager>()?.ScreenshotShareWithAction(this);
}
