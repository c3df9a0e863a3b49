using Velmora.Game.Gallery;
using Velmora.Tests;

namespace Velmora.Game.Tests.Gallery;

public class GalleryTests
{
    public static TheoryData<string> Names => [.. Exhibit.All.Select(e => e.Name)];

    /// <summary>The picture lands in the folder shots, to be looked at.</summary>
    [Theory, MemberData(nameof(Names))]
    public void Every_exhibit_opens_without_an_error(string name)
    {
        var exhibit = Exhibit.All.Single(e => e.Name == name);
        WindowThread.Do(window =>
        {
            var app = new App();
            var errors = new List<string>();
            app.Log.Written += line => { if (line.Severity == Severity.Error) errors.Add($"{line.Text}\n{line.Exception}"); };
            app.Scenes.Open(exhibit.Scene());
            for (int i = 0; i < exhibit.Seconds * 60; i++) app.Frame(1 / 60f);
            for (int i = 0; i < 3; i++) window.Frame(app, 1 / 60f); // what stays the same is shown as a kept picture from the third on
            Shots.Save(name);
            Assert.Empty(errors);
        });
    }
    /// <summary>Shaders keep what they were told, so the fog of a match once lay over every scene after it.</summary>
    [Fact]
    public void Fog_stays_in_its_own_scene() => WindowThread.Do(window =>
    {
        double clear = Brightness("maps/grassland");
        Brightness("match/fog/rocks");
        Assert.InRange(Brightness("maps/grassland"), clear * 0.97, clear * 1.03); // leaves and clouds move a little

        double Brightness(string name)
        {
            var app = new App();
            var scene = Exhibit.All.Single(e => e.Name == name).Scene();
            app.Scenes.Open(scene);
            Texture? picture = null;
            scene.FindAll<Camera>().First().Run(async () => { await Wait.FrameEnd; picture = app.Device.Capture(); });
            for (int i = 0; i < 3; i++) window.Frame(app, 1 / 60f);
            return picture!.Read().ToArray().Sum(c => (double)c.R + c.G + c.B);
        }
    });
}
