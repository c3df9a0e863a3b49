namespace Velmora.Game.Core.Furniture;

/// <summary>Gives the player a piece of advice to read while it waits.</summary>
public sealed class TipsController(Label tipText) : Component
{
    public IReadOnlyList<string> tips { get; set; } =
    [
        "You can jump over rivers if you have enough stamina!",
        "You can hide under trees if you are far enough from your opponent!",
        "Animals can sense danger, you'll know it when you see it!",
        "Positioning is key.",
        "Try to predict where the prey might run to.",
        "It's best to have an escape route planned.",
        "Wait for the right moment to strike!",
        "Use your stamina wisely!",
        "Use the grasses to your advantage!",
        "Be cautious of predators lurking in the grass.",
        "Pick up some boosts to give you an edge!",
        "Lag? Try playing in a Region that's closer to you.",
        "Try walking to recover stamina while making ground.",
        "Woops, careful not to run into obstacles!",
        "Playing with a friend is way more fun, so invite someone!",
        "Let your opponent know how you feel by sending them an Emote!",
        "Don't get mad, get even! Challenge your opponent to a rematch!",
    ];

    protected override void OnStart() => tipText.Text = $"tip: {tips[Random.Shared.Next(tips.Count)]}";
}
