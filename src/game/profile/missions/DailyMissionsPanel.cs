using Velmora.Game.Content.Furniture;
using Velmora.Game.Content.Icons;

namespace Velmora.Game.Profile.Missions;

/// <summary>The day's missions over the main screen.</summary>
public sealed partial class DailyMissionsPanel : Component
{
    readonly DailyMissionItem[] rows = [new(), new(), new()];
    readonly Label resetsIn = new("", Theme.Body.At(42));
    readonly Button payGems, watchAd;

    public DailyMissionsPanel()
    {
        payGems = new("RESET", () => ResetPressed?.Invoke(), Theme.Violet);
        watchAd = new("RESET", () => ResetPressed?.Invoke(), Theme.Violet) { Active = false };
        watchAd.Add(new Picture("Film", Icon.Film).At(40, 16, 84, 84));
    }

    public Action<int>? ClaimPressed { get; set; }
    public Action? ResetPressed { get; set; }
    public Action? ClosePressed { get; set; }

    public Element Build()
    {
        var sheet = new Sheet("DAILY MISSIONS", Theme.Blue, () => ClosePressed?.Invoke())
        {
            new Picture("Clock", Icon.Clock(Theme.InkSoft)).At(248, 98, 52, 52), resetsIn.At(316, 92, 420, 64), payGems.At(200, 1080, 580, 112), watchAd.At(200, 1080, 580, 112),
        };
        for (int i = 0; i < rows.Length; i++)
        {
            int row = i;
            rows[i].ClaimPressed = () => ClaimPressed?.Invoke(row);
            sheet.Add(rows[i].At(40, 178 + i * 272, 900, 244));
        }
        return new Element("Daily missions") { new Veil(), new Panel("Window") { this, sheet.Centre(980, 1240) }.Fill() }.Fill();
    }

    public void Show(IReadOnlyList<DailyMissionView> missions)
    {
        for (int i = 0; i < rows.Length; i++)
        {
            rows[i].Active = i < missions.Count;
            if (i < missions.Count) rows[i].Show(missions[i]);
        }
    }

    /// <param name="price">In gems; none while a reset is free after a film.</param>
    public void ShowReset(string timeLeft, int? price)
    {
        resetsIn.Text = $"Resets in {timeLeft}";
        (payGems.Active, watchAd.Active) = (price is not null, price is null);
        payGems.Caption.Text = $"RESET  {price} <sprite=0>";
    }
}
