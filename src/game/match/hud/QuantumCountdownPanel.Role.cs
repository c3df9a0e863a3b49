using Velmora.Game.Content.Furniture;
using Velmora.Game.Content.Icons;
using Velmora.Game.Core;
using Velmora.Game.Match.Bridge;
using Velmora.Sim;

namespace Velmora.Game.Match.Hud;

// Who the player is in this round, and what to do.
public sealed partial class QuantumCountdownPanel
{
    readonly Element roleInfoDialog = new("Role") { Active = false };
    readonly Picture roleIconImage = new("Role icon", null);
    readonly Label playingAsText = Centred(Theme.OverWorld.At(46)), roleText = Centred(Theme.Hero.At(128)), roleDescText = Centred(Theme.Light.At(44));

    static Label Centred(Lettering type) => new("", type) { Align = Align.Centre };

    Element BuildRole()
    {
        foreach (var part in (ReadOnlySpan<Element>)
            [new InkPlate(radius: 60, opacity: 0.72f).Fill(), roleIconImage.At(292, -108, 216, 216), playingAsText.At(40, 120, 720, 56), roleText.At(40, 176, 720, 130), roleDescText.At(40, 318, 720, 56)]) roleInfoDialog.Add(part);
        return roleInfoDialog.At(140, 352, 800, 392); // above the name and the stamina of the animal in the middle
    }

    /// <summary>The round's animals may be bound a moment after its countdown has begun.</summary>
    async Routine ShowRoleInformation()
    {
        while (localPlayerEntityRef == default || !ReadRole()) await Wait.Step;
    }

    unsafe bool ReadRole()
    {
        var character = QuantumHelpers.GetQuantumPlayerCharacter(localPlayerEntityRef);
        if (character == null) return false;
        isLocalPlayerPrey = character->Fields.CharacterType == CharacterType.Prey && !character->Zombie.IsZombie;
        SetRoleInformation(QuantumHelpers.GetQuantumGameMode(), isLocalPlayerPrey, character->Zombie.IsZombie);
        return true;
    }

    public void SetRoleInformation(GameMode gameMode, bool isPrey, bool isZombie)
    {
        this.gameMode = gameMode;
        bool isSurvivor = gameMode == GameMode.ZombieTag && !isZombie;
        var (color, outline) = isZombie ? (GameColors.Infected, GameColors.InfectedOutline) : isPrey || isSurvivor ? (GameColors.Prey, GameColors.PreyOutline) : (GameColors.Predator, GameColors.PredatorOutline);
        (roleIconImage.Sprite, playingAsText.Text, roleText.Text, roleDescText.Text) = (isZombie, isSurvivor, isPrey) switch
        {
            (true, _, _) => (Icon.Zombie, "You are the", "ZOMBIE", "Catch & infect others!"),
            (_, true, _) => (Icon.Prey, "Playing as", "SURVIVOR", "Don't get infected!"),
            (_, _, true) => (Icon.Prey, "Playing as", "PREY", "Eat grass & survive!"),
            _ => (Icon.Predator, "Playing as", "PREDATOR", "Catch the prey!"),
        };
        playingAsText.Color = roleText.Color = roleDescText.Color = countdownText.Color = ColorUtils.GetColor(color);
        roleText.Outline = countdownText.Outline = ColorUtils.GetColor(outline);
        countdownText.Text = "";
        roleInfoDialog.Active = true;
        roleInfoDialog.Scale = default;
        roleInfoDialog.ScaleTo(1, 0.2f, Ease.Back);
    }
}
