using System.Text.Json;
using Velmora.Game.Profile.Achievements;

namespace Velmora.Game.Backend.Cloud;

/// <summary>The current account service's answers.</summary>
public static class BrainCloudResponses
{
    const int fine = 200;
    static readonly JsonSerializerOptions options = new() { PropertyNameCaseInsensitive = true };

    /// <summary>Null when the text is no such answer, or one that tells of a failure.</summary>
    public static T? Read<T>(string json) where T : BrainCloudResponse
    {
        try { return JsonSerializer.Deserialize<T>(json, options) is { } answer && answer.IsValidResponse() ? answer : null; }
        catch (JsonException) { return null; }
    }

    public abstract class BrainCloudResponse
    {
        public int status { get; set; }
        public virtual bool IsValidResponse() => status == fine;
    }

    /// <summary>A script's answer: its own part lies within the service's.</summary>
    public abstract class ScriptResponse<T> : BrainCloudResponse where T : class
    {
        public sealed class Data { public T? response { get; set; } }
        public Data? data { get; set; }
        public override bool IsValidResponse() => base.IsValidResponse() && data?.response is not null;
    }

    public sealed class PostMatchRewardsResponse : ScriptResponse<GenericPostMatchRewards>;

    public sealed class RecordRoundWinResponse : ScriptResponse<RecordRoundWinResponse.Response>
    {
        public sealed class Response { public Achievement[] achievements { get; set; } = []; }
    }
}
