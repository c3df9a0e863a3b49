using Velmora.Game.Content.Maps;
using Velmora.Game.Core.Screens;
using Velmora.Game.Match;
using Velmora.Game.Match.Controller;
using Velmora.Game.Match.Record;
using Velmora.Sim;

namespace Velmora.Game.Tests.Match;

/// <summary>Somebody who plays matches against bots, one after the other.</summary>
sealed class MatchPlayer
{
    readonly LocalMatch match;

    public MatchPlayer(string map = "Grasslands", GameMode mode = GameMode.TeamClassic, AnimalType? animal = null)
    {
        match = new(new() { Map = map, Mode = mode, Seed = 7, Animal = animal });
        MatchScene.AddTo(App.Scenes, match.Prepare);
        App.Scenes.Add("MainMenu", () => new Node("MainMenu"));
    }

    public Robot Robot { get; } = new(new App());
    public App App => Robot.App;
    public GameController Controller => App.Find<GameController>()!;
    public MatchInfo Record => App.Find<MatchInfo>()!;
    public Node Animal => Record.localQuantumPlayer!.Node;

    public string Map => match.Map;
    public static GameState State => GameController.currentGameState;

    public MatchPlayer Begin(GameState until = GameState.Running)
    {
        App.Scenes.Load(match.Map);
        return Until(() => Level.Instance is not null && State == until);
    }

    public MatchPlayer Until(Func<bool> happened, float seconds = 300)
    {
        Robot.Until(happened, seconds);
        return this;
    }

    Vector2 Place => new(Animal.WorldPosition.X, Animal.WorldPosition.Z);

    /// <summary>Walks into the nearest tall grass and stops there.</summary>
    public MatchPlayer GoIntoGrass()
    {
        var grass = MapFile.Load(Map).Grass.Select(g => g.At.Flat()).MinBy(at => Vector2.Distance(at, Place));
        while (Vector2.Distance(grass, Place) > 0.7f)
        {
            var way = grass - Place;
            var key = MathF.Abs(way.X) > MathF.Abs(way.Y) ? way.X > 0 ? Key.D : Key.A : way.Y > 0 ? Key.W : Key.S;
            Robot.Hold(key).Wait(0.1f).Release(key);
        }
        return this;
    }

    /// <summary>Leaves a picture in the folder shots, if there is a screen.</summary>
    public void Picture(string name) => Shots.Take(App, $"match/{match.Map}-{match.Mode}-{name}");
}
