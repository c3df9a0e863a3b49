namespace Velmora.Engine;

/// <summary>
/// The keys the game knows. W, A, S and D mean their places on the keyboard, whatever is printed on them.
/// Back is Escape. Control is the Command key on a Mac.
/// </summary>
public enum Key { None, Back, Enter, Backspace, Delete, Left, Right, Up, Down, Home, End, Tab, Space, Shift, Control, W, A, S, D, C, V, X }
