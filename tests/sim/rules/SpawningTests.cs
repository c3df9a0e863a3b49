using Velmora.Lockstep;

namespace Velmora.Sim.Tests;

public unsafe class SpawningTests
{
    [Theory]
    [InlineData(CharacterType.Prey, AnimalType.Giraffe, AnimalType.Giraffe)]
    [InlineData(CharacterType.Prey, AnimalType.Lion, AnimalType.Warthog)]
    [InlineData(CharacterType.Prey, (AnimalType)99, AnimalType.Warthog)]
    [InlineData(CharacterType.Predator, AnimalType.Bear, AnimalType.Bear)]
    [InlineData(CharacterType.Predator, AnimalType.Gazelle, AnimalType.Hyena)]
    [InlineData(CharacterType.Predator, (AnimalType)99, AnimalType.Hyena)]
    public void Nobody_plays_an_animal_of_the_other_side(CharacterType role, AnimalType chosen, AnimalType played)
    {
        var config = Matches.Config(GameMode.SoloClassic, 2, 0);
        config.BotPlayerInfo = [new() { SelectedPrey = chosen, SelectedPredator = chosen }];
        var match = new TestMatch(config, TestContent.Assets, SystemSetup.CreateSystems());
        match.Frame.Signals.SpawnPlayer(0, role, Team.Team1, new(1, 2), 0, isZombie: false);
        var c = match.Character(0);
        Assert.Equal((played, role, true), (c->Fields.AnimalType, c->Fields.CharacterType, c->Bot.IsBot));
        Assert.Equal(new(1, 2), c->Transform.Position);
    }

    [Fact]
    public void A_bot_takes_over_where_a_player_left()
    {
        var match = Matches.Playing(GameMode.TeamClassic, 4);
        var c = match.Character(2);
        match.Steer(2, Fix2.Up, MovementType.Walk);
        match.Run(5);
        match.Frame.Signals.ChangeGameState(GameState.WaitForReconnect);
        match.Run(1);
        PlayerCharacterSystem.ReplaceWithBot(match.Frame, c, replaceExisting: false);
        PlayerCharacterSystem.ReplaceWithBot(match.Frame, c, replaceExisting: false);
        Assert.True(Assert.Single(match.Raised<EventBotHasTakenOver>()).ShouldForceStart);
        Assert.True(c->Bot.IsBot && match.Frame.Global->GameData.IsPlayerBot[2]);
        match.Run(2);
        var place = c->Transform.Position;
        match.Run(10);
        Assert.Equal(place, c->Transform.Position); // the old player's stick moves nothing any more

        match.Frame.Signals.PlayerCharacterSystem_CleanUp();
        match.Run(1);
        match.Frame.Signals.SpawnPlayer(2, CharacterType.Predator, Team.Team0, default, 0, isZombie: false);
        Assert.True(match.Character(2)->Bot.IsBot); // and stays a bot for the rest of the match
    }

    [Fact]
    public void Cleaning_up_leaves_nothing_of_a_round()
    {
        var match = Matches.Playing(GameMode.TeamClassic, 4);
        var f = match.Frame;
        match.Character(0)->Transform.Position = f.GetGrass(f.Global->GameData.StaticGrassReferences[1])->Transform.Position;
        match.Steer(0, eat: true);
        match.Run(5);
        f.Signals.PlayerCharacterSystem_CleanUp();
        match.Run(1);
        Assert.False(f.GetAllPlayerCharacters().MoveNext() || f.GetAllHeadColliders().MoveNext() || f.All<TailCollider>().MoveNext());
        Assert.Equal(4, match.Raised<EventCharacter_OnDestroyed>().Count);
        foreach (var grass in f.GetAllGrass()) Assert.False(grass->Fields.IsBeingEaten || grass->Fields.IsCollidedByHead);
    }
}
