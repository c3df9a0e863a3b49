namespace Velmora.Game.Backend;

/// <summary>How a request ended.</summary>
public enum ResponseCode
{
    Successful,
    Failed,
    /// <summary>The sign-in is no longer valid.</summary>
    Unauthorized,
}
