using Velmora.Game.Content;
using Velmora.Game.Core.Catalogue;
using Velmora.Game.Match.Views.Characters;
using Velmora.Sim;

namespace Velmora.Game.Match.Hud;

// How the lines are worded.
public sealed partial class MatchStatusUpdateText
{
    static readonly Color preyColor = Palette.Prey, predatorColor = Palette.Predator;

    /// <param name="isLocalPlayer">Whether it happened to the local player.</param>
    public static string GetStatusUpdateFromAction(StatusAction action, QuantumPlayer actor1, QuantumPlayer actor2, bool isLocalPlayer)
    {
        string happened = $"{Colored(actor1, isLocalPlayer)} {Verb(isLocalPlayer)} been ", by = $" by {Colored(actor2, actor2.isLocalPlayer)}!!";
        return action switch
        {
            StatusAction.Rescued => $"{happened}rescued{by}",
            StatusAction.Caught => $"{happened}caught{by}",
            StatusAction.Infected => $"{happened}{Infected("infected")}{by}",
            _ => "",
        };
    }

    public static string GetStatusUpdateFromAction(StatusAction action, QuantumPlayer? actor, bool isLocalPlayer)
    {
        string name = actor is null ? "" : Name(actor, isLocalPlayer), verb = Verb(isLocalPlayer);
        return action switch
        {
            StatusAction.Cured => $"{Infected(name)} {verb} been {Prey("cured")}",
            StatusAction.TurnedZombie => name == "" ? "ZOMBIE" : $"{Prey(name)} {verb} been turned to a {Infected("ZOMBIE!!")}",
            StatusAction.LastSurvivor => $"{Prey(name)} {(isLocalPlayer ? "are" : "is")} the Last Survivor!",
            _ => "",
        };
    }

    static string Verb(bool isLocalPlayer) => isLocalPlayer ? "have" : "has";
    static string Name(QuantumPlayer player, bool isLocalPlayer) => isLocalPlayer ? "YOU" : TextBlock.Plain(player.playerName);
    static string Prey(string text) => ColorUtils.WrapInTMProColorTag(text, GameColors.Prey);
    static string Infected(string text) => ColorUtils.WrapInTMProColorTag(text, GameColors.Infected);

    static string Colored(QuantumPlayer player, bool isLocalPlayer)
    {
        var (r, g, b, _) = player.isZombie ? Palette.Infected : player.characterType == CharacterType.Prey ? preyColor : predatorColor;
        return $"<color=#{r:X2}{g:X2}{b:X2}>{Name(player, isLocalPlayer)}</color>";
    }
}
