namespace Velmora.Game.Profile.Ranks;

/// <summary>What a player's rank points have reached. Three ranks make a bracket.</summary>
public enum Rank
{
    Wood1, Wood2, Wood3, Stone1, Stone2, Stone3, Bronze1, Bronze2, Bronze3,
    Silver1, Silver2, Silver3, Gold1, Gold2, Gold3, Diamond1, Diamond2, Diamond3,
}
