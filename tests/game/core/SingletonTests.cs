using Velmora.Game.Core.Services;

namespace Velmora.Game.Tests.Core;

public class SingletonTests
{
    sealed class Service : SingletonComponent<Service>;
    sealed class MissingSO : SingletonAsset<MissingSO> { public int Limit { get; set; } = 7; }
    sealed class LimitsSO : SingletonAsset<LimitsSO> { public int Limit { get; set; } }

    [Fact]
    public void A_service_is_made_once_for_each_game_and_a_second_one_has_to_go()
    {
        App first = new(), second = new();
        var errors = new List<string>();
        second.Log.Written += line => errors.Add(line.Text);
        var made = Service.Instance;
        Assert.Same(made, Service.Instance);
        Assert.Equal("Service", made!.Node.Name);

        var scene = new Node("Scene") { new Node("Twin") { new Service() } };
        second.Scenes.Open(scene);
        Assert.Equal(["Instance of Service already exists, removing Twin (Service)"], errors);
        Assert.Empty(scene.Children);

        first.Post(() => Assert.NotSame(made, Service.Instance));
        first.Log.Written += line => Assert.Fail(line.Text);
        first.Frame(0.1f);

        made.Node.Destroy();
        Assert.NotSame(made, Service.Instance);
        Service.Instance!.Node.Destroy();
        second.Quit();
        Assert.Null(Service.Instance);
    }

    [Fact]
    public void Built_in_settings_come_from_their_file_or_have_their_defaults()
    {
        var app = new App();
        var errors = new List<string>();
        app.Log.Written += line => errors.Add(line.Text);
        Assert.Equal(3, LimitsSO.Instance.Limit);
        Assert.Empty(errors);
        Assert.Equal(7, MissingSO.Instance.Limit);
        Assert.Same(MissingSO.Instance, MissingSO.Instance);
        Assert.Contains("MissingSO.json", Assert.Single(errors));
    }
}
