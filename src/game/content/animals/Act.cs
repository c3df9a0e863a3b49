namespace Velmora.Game.Content.Animals;

/// <summary>What an animal does. While it moves, its legs keep pace with the ground by themselves: it stands, walks and gallops.</summary>
public enum Act { Move, Sneak, Eat, Jump, Pounce, Rest, Stunned, Caught, Win, Lose }
