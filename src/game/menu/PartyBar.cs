using Velmora.Game.Content.Furniture;
using Velmora.Game.Content.Icons;

namespace Velmora.Game.Menu;

/// <summary>Who plays along, and the way to ask somebody.</summary>
public sealed class PartyBar : Element
{
    static readonly Sprite plus = Icon.Plus(Theme.PaperShade), free = (paint, area) =>
    {
        paint.Circle(area.Centre, area.Width / 2, Theme.Paper.Fade(0.25f));
        plus(paint, area.Grow(-28));
    };
    readonly Picture[] friends = [new("Friend", free), new("Friend", free)];

    public PartyBar(Action invite, Action join) : base("Party")
    {
        Add(new InkPlate(radius: 40, opacity: 0.55f).Fill());
        for (int i = 0; i < friends.Length; i++) Add(friends[i].At(26 + i * 116, 13, 92, 92));
        Add(new Label("Play with friends", Theme.Light).At(262, 6, 270, 106));
        Add(new Button("INVITE", invite, Theme.Green).At(552, 16, 224, 80));
        Add(new Button("JOIN", join, Theme.Blue).At(798, 16, 212, 80));
    }

    public void Show(IReadOnlyList<Sprite> avatars) { for (int i = 0; i < friends.Length; i++) friends[i].Sprite = i < avatars.Count ? avatars[i] : free; }
}
