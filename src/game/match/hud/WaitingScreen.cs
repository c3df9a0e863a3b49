using Velmora.Game.Content.Icons;
using Velmora.Game.Match.Bridge;
using Velmora.Game.Menu;
using Velmora.Sim;

namespace Velmora.Game.Match.Hud;

/// <summary>Covers the match until its first countdown, and between rounds if it is told to.</summary>
public sealed partial class WaitingScreen : Component
{
    const float fadeTime = 0.5f, gone = 1;

    readonly Label welcomeToText = new("Welcome to", Theme.Light.At(52)) { Align = Align.Centre }, mapNameText = new("", Theme.Hero.At(140).In(Theme.Gold)) { Align = Align.Centre };
    readonly Label loadingText = new("Loading...", Theme.OverWorld.At(54)) { Align = Align.Centre }, tipText = new("", Theme.Light.At(40)) { Align = Align.Centre };
    readonly Element blackScreen = new("Black screen") { CatchesTouches = true };
    bool quantumRunnerAdded;

    /// <summary>It is meant to cover the match.</summary>
    public bool isVisible { get; private set; } = true;

    /// <summary>Shows it again after every round.</summary>
    public bool displayOnRoundEnd { get; init; }

    /// <param name="map">As players read it.</param>
    public Element Build(string map)
    {
        mapNameText.Text = map;
        blackScreen.Add(new Picture("Black", Draw).Fill());
        return new Element("Waiting screen")
        {
            this, blackScreen.Fill(),
            welcomeToText.At(60, 700, 960, 70), mapNameText.At(60, 770, 960, 170), loadingText.At(60, 1420, 960, 70), tipText.At(140, 1530, 800, 170), new Node("Tips") { new TipsController(tipText) },
        }.Fill();
    }

    protected override void OnStart()
    {
        EventGameInitialized.OnRaised += OnGameInitialized;
        EventRoundCleanUp.OnRaised += OnRoundCleanUp;
        App.FocusChanged += OnApplicationFocus;
        OnApplicationFocus(App.Focused);
    }

    protected override void OnDestroy()
    {
        EventGameInitialized.OnRaised -= OnGameInitialized;
        EventRoundCleanUp.OnRaised -= OnRoundCleanUp;
        App.FocusChanged -= OnApplicationFocus;
    }

    protected override void OnStep()
    {
        if (!isVisible || !quantumRunnerAdded || QuantumHelpers.GetQuantumGameState() != GameState.Countdown) return;
        FadeOut();
        (hasGameStarted, isVisible) = (true, false);
    }

    void OnGameInitialized(EventGameInitialized e) => quantumRunnerAdded = MatchRunner.Game is not null;
    void OnRoundCleanUp(EventRoundCleanUp e) { if (displayOnRoundEnd) FadeIn(); }

    public void FadeIn()
    {
        Fade(show: true);
        loadingText.Text = "NEXT ROUND...";
        isVisible = blackScreen.CatchesTouches = true;
    }

    public void FadeOut()
    {
        Fade(show: false);
        After(Wait.Seconds(gone), () => { if (!isVisible) Disable(); });
    }

    public void Disable()
    {
        loadingText.Text = tipText.Text = "";
        blackScreen.CatchesTouches = false;
        if (!displayOnRoundEnd) Node.Active = false;
    }

    public void Fade(bool show, bool showTips = false, bool showWelcomeTo = false)
    {
        foreach (var (part, shown) in ((Element, bool)[])[(blackScreen, show), (loadingText, show), (tipText, show && showTips), (mapNameText, show && showWelcomeTo), (welcomeToText, show && showWelcomeTo)])
            part.FadeTo(shown ? 1 : 0, fadeTime);
    }

    static readonly Sprite[] steps = [.. Enumerable.Range(0, 9).Select(i => Icon.Paw(Theme.Paper.Fade(0.06f + i * 0.03f)))];

    static void Draw(Painter paint, Box area)
    {
        paint.Round(area.Grow(2), 0, Theme.Night, Theme.NightDeep);
        for (int i = 0; i < steps.Length; i++) steps[i](paint, new(146 + i * 92, 1196 - i * 42 + i % 2 * 70, 68, 68));
    }
}
