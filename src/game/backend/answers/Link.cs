using Velmora.Game.Backend.Cloud;
using Velmora.Game.Backend.Legacy;

namespace Velmora.Game.Backend.Answers;

/// <summary>An invitation's address, short or whole.</summary>
public sealed record Link(string Address) : ITold<Link>
{
    public static Link? Read(string text, LogEventResponse? response) =>
        BrainCloudResponses.Read<BrainCloudResponses.LinkResponse>(text)?.data!.response is { } answer ? new(answer.link) : null;
}
