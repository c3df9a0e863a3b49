namespace Velmora.Game.Core.Debug;

/// <summary>What developers see above every scene: the frame rate. And Back ends the program at once.</summary>
public static class DebugLayer
{
    const int aboveDialogs = 2000;

    public static Canvas Build() => new("Debug", aboveDialogs) { new QuitOnEscapeOrBack(), new FPSText().Build().At(16, 4, 260, 44) };
}
