using Velmora.Game.Content;
using Velmora.Game.Content.Furniture;
using Velmora.Game.Content.Icons;
using Velmora.Game.Content.Portraits;

namespace Velmora.Game.Menu;

/// <summary>What the head of the main screen tells about the player.</summary>
/// <param name="Progress">Within the rank, from 0 to 1.</param>
public sealed record PlayerInfoView(string Name, int Avatar, int Rank, int Points, int NextTarget, float Progress, long Gold, long Gems);

/// <summary>The head of the main screen: picture, name, rank and balances.</summary>
public sealed partial class PlayerInfoPanel : Component
{
    readonly Label name = new("", Theme.Text.At(42)) { Rich = false };
    readonly Bar points = new("Rank points", Palette.RankBar);
    readonly Picture avatar = new("Avatar", null), rank = new("Rank", null);
    readonly Purse gold = Purse.Gold(), gems = Purse.Gems();

    /// <summary>The player wants to see the profile.</summary>
    public Action? Pressed { get; set; }

    public Element Build() => new Element("Player info")
    {
        this,
        new Button("Profile", () => Pressed?.Invoke(), Theme.Card)
        {
            avatar.At(-54, -8, 152, 152), name.At(108, 8, 222, 60), points.At(110, 78, 214, 36), rank.At(336, 20, 88, 98),
        }.With(b => b.Caption.Active = false).At(70, 46, 420, 136),
        gold.At(512, 40, 210, 96), gems.At(732, 40, 206, 96),
    }.At(0, 0, 1080, 190);

    /// <param name="counts">The balances count from the old to the new ones.</param>
    public void Show(PlayerInfoView player, bool counts = false)
    {
        (name.Text, avatar.Sprite, rank.Sprite) = (player.Name, Avatar.Of(player.Avatar), Icon.Rank(player.Rank));
        (points.Text, points.Value) = ($"{player.Points}/{player.NextTarget}", player.Progress);
        Set(gold, player.Gold);
        Set(gems, player.Gems);

        void Set(Purse purse, long amount) { if (counts) purse.Amount.Value = amount; else purse.Amount.Set(amount); }
    }
}
