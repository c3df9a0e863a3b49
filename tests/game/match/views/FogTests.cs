using Velmora.Game.Content.Maps;
using Velmora.Game.Match.Views.Fog;
using Velmora.Sim;

namespace Velmora.Game.Tests.Match.Views;

public class FogTests
{
    /// <summary>The dusk on the ground is painted from looks in all directions, animals are hidden by a look at each of them. Both must tell
    /// the same everywhere.</summary>
    [Fact]
    public void Nobody_shows_in_the_dusk_or_is_missing_in_the_light()
    {
        var random = new Random(1);
        float[] reach = new float[SightLines.Directions];
        int seen = 0, hidden = 0;
        foreach (string scene in MapFile.Scenes)
        {
            var map = MapFile.Load(scene);
            var lines = new SightLines(map);
            var border = map.Border.Outline.Flat();
            Vector2[][] solids = [.. map.Interactables.Select(i => i.Points.Flat()), .. map.Obstacles.Select(o => o.Points.Flat())];
            for (int i = 0; i < 200; i++)
            {
                var eye = Somewhere();
                reach.AsSpan().Fill(20);
                lines.Shorten(reach, eye, 20, 0);
                for (int k = 0; k < 50; k++)
                {
                    Vector2 at = Somewhere(), way = at - eye, aside = new Vector2(-way.Y, way.X) / way.Length() * 0.05f;
                    bool clear = lines.Clear(eye, at);
                    if (way.Length() is < 0.5f or > 19) continue;
                    if (Enumerable.Range(-3, 7).Any(n => lines.Clear(eye, at + aside * n) != clear)) continue; // at the very edge of a shadow
                    float far = reach[(int)((MathF.Atan2(way.Y, way.X) / MathF.Tau + 1) % 1 * SightLines.Directions)];
                    Assert.True(clear == far > way.Length(), $"{scene}: from {eye} one {(clear ? "sees" : "does not see")} {at}, but it is light up to {far}");
                    if (clear) seen++; else hidden++;
                }
            }

            Vector2 Somewhere()
            {
                while (true)
                {
                    var at = new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * map.Size.Flat();
                    if (MapSpace.Distance(border, at) < -0.2f && solids.All(s => MapSpace.Distance(s, at) > 0.2f)) return at;
                }
            }
        }
        Assert.True(seen > 1000 && hidden > 1000);
    }

    [Fact]
    public void An_opponent_shows_while_anyone_of_the_team_sees_its_head_or_tail()
    {
        var map = MapFile.Load("Grasslands");
        var rock = map.Obstacles.First(o => !o.Low).Points.Flat();
        var middle = rock.Aggregate((a, b) => a + b) / rock.Length;
        var body = new Node("Body");
        var hider = new FogOfWarHider(body) { SamplePoints = [new(0, 0, 0.6f), new(0, 0, -0.6f)] };
        FogOfWarRevealer player = new(), friend = new() { Enabled = false };
        var app = new App();
        app.Scenes.Open(new Node("Map")
        {
            new Node("Fog") { new FogOfWarWorld(map, MatchCamera.New()) },
            At(-6, player), At(2.5f, friend), At(3, hider).With(n => n.Add(body)),
        });

        Assert.False(Shows());
        friend.Enabled = true;
        Assert.True(Shows());
        friend.Enabled = false;
        Assert.False(Shows());
        hider.Enabled = false;
        Assert.True(Shows());
        hider.Enabled = true;
        hider.Node.Position += new Vector3(30, 0, 0);
        Assert.False(Shows());

        bool Shows() { app.Frame(1 / 60f); return body.Active; }
        Node At(float z, Component who) => new Node { who }.With(n => n.Position = new(middle.X, 0, middle.Y + z));
    }
}
