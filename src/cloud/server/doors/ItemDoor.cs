using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Velmora.Cloud.Server.Content;

namespace Velmora.Cloud.Server.Doors;

/// <summary>Tells developers on this machine by plain HTTP which items there are. Everything else about the accounts stays behind the other doors.</summary>
sealed class ItemDoor : IDisposable
{
    readonly HttpListener listener = new();
    readonly byte[] key;
    readonly Action<string> log;

    public ItemDoor(AccountSettings settings, Action<string> log)
    {
        (key, this.log) = (Encoding.UTF8.GetBytes(settings.ItemKey), log);
        listener.Prefixes.Add($"http://localhost:{settings.ItemPort}/test/getgameitems/");
        try { listener.Start(); }
        catch (HttpListenerException x) { log($"the list of items is not on port {settings.ItemPort}: {x.Message}"); return; }
        _ = Serve();
    }

    async Task Serve()
    {
        var store = Catalogue.Load();
        while (listener.IsListening)
        {
            try
            {
                var context = await listener.GetContextAsync();
                using var response = context.Response;
                (response.StatusCode, object body) = Answer(context.Request, store);
                response.ContentType = "application/json";
                var answer = new { statusCode = response.StatusCode, body = JsonSerializer.Serialize(body, Accounts.Form) };
                await response.OutputStream.WriteAsync(JsonSerializer.SerializeToUtf8Bytes(answer));
            }
            catch (Exception x) when (x is HttpListenerException or IOException or ObjectDisposedException)
            {
                if (listener.IsListening) log($"the list of items: {x.Message}");
            }
        }
    }

    /// <summary>The content is a JSON text within the JSON text.</summary>
    (int Status, object Body) Answer(HttpListenerRequest request, Catalogue store)
    {
        string requestId = $"{request.RequestTraceIdentifier}";
        if (key.Length == 0 || !CryptographicOperations.FixedTimeEquals(key, Encoding.UTF8.GetBytes(request.Headers["x-api-key"] ?? "")))
            return (403, new { message = "This key opens nothing.", requestId });
        string name = request.QueryString["name"] ?? "", category = request.QueryString["category"] ?? "";
        Item[] found = [.. All(store).Where(i => Has(i.short_code, name) || Has(i.name, name)).Where(i => Has(i.category, category))];
        return (200, new { message = $"{found.Length} items", requestId, items = found });

        static bool Has(string text, string part) => text.Contains(part, StringComparison.OrdinalIgnoreCase);
    }

    static IEnumerable<Item> All(Catalogue store) =>
    [
        .. store.Animals.Select(a => new Item($"animal_{a.Name}", a.Name, "animal", Cost(a.Cost), [a.Role])),
        .. store.Skins.Select(s =>
            new Item(s.ShortCode, s.Name, "skin", Cost(s.CurrencyCosts), s.Seasonal ? [s.Animal, "seasonal"] : [s.Animal], skinRank: s.SkinRank)),
        .. store.Emotes.Select(e => new Item(e.ShortCode, $"{e.Name} {e.Animal}", "emote", Cost(e.Cost), [e.Animal], emoteType: e.Name)),
    ];

    static CurrencyCost? Cost(Price price) => price switch { { Gold: > 0 } => new("gold", price.Gold), { Gem: > 0 } => new("gem", price.Gem), _ => null };

    public void Dispose() => listener.Close();

    sealed record Item(
        string short_code, string name, string category, CurrencyCost? currency_cost, string[] tags, string? skinRank = null, string? emoteType = null);
    sealed record CurrencyCost(string short_code, int value);
}
