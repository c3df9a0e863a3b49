using System.Net;
using System.Net.Sockets;
using Velmora.Cloud.Server;
using Velmora.Game.Profile.Items;

namespace Velmora.Game.Tests.Profile;

public class ItemTests
{
    [Theory]
    [InlineData("the key", "?name=albino&category=skin", "Status Code: 200\n1 items\n\nskin_zebra_albino - skin - Albino  GOLD: 150\n")]
    [InlineData("the key", "?name=warthog&category=animal", "Status Code: 200\n1 items\n\nanimal_warthog - animal - warthog \n")]
    [InlineData("another key", "", "Status Code: 403\nThis key opens nothing.\n")]
    public async Task Developers_read_which_items_there_are(string key, string question, string shown)
    {
        using var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        int port = ((IPEndPoint)free.LocalEndpoint).Port;
        free.Stop();
        using var accounts = new AccountServer(new() { ItemPort = port, ItemKey = "the key" }, Assert.Fail);
        using var client = new HttpClient();
        client.DefaultRequestHeaders.Add("x-api-key", key);
        using var answer = await client.GetAsync($"http://localhost:{port}/test/getgameitems{question}");
        Assert.Equal(shown, AWSGetItemsResponse.Format(await answer.Content.ReadAsStringAsync()));
    }
}
