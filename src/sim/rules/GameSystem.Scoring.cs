namespace Velmora.Sim;

/// <summary>Points, and who cheers or cries about them.</summary>
public sealed unsafe partial class GameSystem
{
    public void TeamScore(Frame f, Team teamThatScored, PlayerCharacter* playerWhoScored) => PlayerScore(f, playerWhoScored);

    /// <summary>The order of the random draws is part of the rules.</summary>
    public void PlayerScore(Frame f, PlayerCharacter* playerWhoScored)
    {
        ref var game = ref f.Global->GameData;
        ref var scorer = ref playerWhoScored->Fields;
        bool isBot = playerWhoScored->Bot.IsBot;
        if (!Utils.IsCurrentGameState(f, GameState.Running)) RoundCleanup(f); // a timed round goes on after a point
        game.TeamPoints[scorer.Team == Team.Team0 ? 0 : 1]++;
        if (isBot && Utils.RNGRoll(f, 50)) ShowBotEmote(f, playerWhoScored, DrawTeasingEmote(f, scorer.AnimalType));
        game.CurrentRound = (byte)(game.TeamPoints[0] + game.TeamPoints[1]);
        bool isGameOver = game.TeamPoints[0] >= game.TargetPoints || game.TeamPoints[1] >= game.TargetPoints;

        bool mayCry = Utils.IsGameMode(f, GameMode.SoloClassic) && game.IsSinglePlayer && game.ShouldRunBots && isBot && scorer.Team == Team.Team0;
        foreach (var c in f.GetAllPlayerCharacters())
        {
            if (mayCry && c != playerWhoScored && Utils.RNGRoll(f, 50)) ShowBotEmote(f, c, Emote.Cry);
            SetWinLoseAnimation(f, c, playerWhoScored, Team.Team0);
        }

        if (Utils.IsGameMode(f, GameMode.SoloClassic, GameMode.TeamClassic))
        {
            byte round = (byte)(game.CurrentRound - 1);
            if (scorer.CharacterType == CharacterType.Prey) f.Events.PreyScore(scorer.Team, round, isGameOver, isBot);
            else f.Events.PredatorScore(scorer.Team, round, isGameOver, isBot);
            f.Events.UpdateScoreboard(scorer.Team, round, scorer.CharacterType);
        }
        if (isGameOver) GameEnd(f, scorer.CharacterType);
    }

    /// <summary>The older animals taunt, the later ones only cry.</summary>
    static Emote DrawTeasingEmote(Frame f, AnimalType animal)
    {
        bool isOdd = f.Rng.Next(0, 10) % 2 == 1;
        return !isOdd ? Emote.Laugh : animal < AnimalType.Giraffe ? Emote.Taunt : Emote.Cry;
    }

    static void ShowBotEmote(Frame f, PlayerCharacter* character, Emote emote)
    {
        var delay = f.Rng.Next(Fix.Half, 1 + Fix.Half);
        f.Events.DisplayEmote((byte)character->Fields.PlayerId.Index, emote, character->Fields.AnimalType, isOpponentVisible: true, delay);
    }

    /// <param name="scoringTeam">Decides in Zombie Tag; elsewhere the scorer's role does.</param>
    static void SetWinLoseAnimation(Frame f, PlayerCharacter* character, PlayerCharacter* playerWhoScored, Team scoringTeam)
    {
        if (Utils.IsZombieTag(f)) Animate(Utils.IsZombie(character) == (scoringTeam == Team.Team0));
        else if (!Utils.IsGameMode(f, GameMode.SoloClassic, GameMode.TeamClassic)) return;
        else if (playerWhoScored == null) f.Simulation.Log("SetWinLoseAnimation - playerWhoScored cannot be null");
        else Animate(character->Fields.CharacterType == playerWhoScored->Fields.CharacterType);

        void Animate(bool isWin)
        {
            character->Animation.IsWin = isWin;
            if (isWin) character->Animation.WinTriggerFrame = f.Number;
            else character->Animation.LoseTriggerFrame = f.Number;
        }
    }
}
