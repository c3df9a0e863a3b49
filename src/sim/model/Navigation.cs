namespace Velmora.Sim;

/// <summary>Where an agent is about to go in this tick; a rule may change it.</summary>
public struct SteeringData { public Fix2 Velocity; }

/// <summary>How an agent is about to get out of another's way; a rule may change it.</summary>
public struct AvoidanceData { public Fix2 Velocity; }
