using Raylib_cs;

namespace Velmora.Engine;

/// <summary>Every texture name of the shaders has a slot of the graphics card for good; here the right textures get into them.</summary>
sealed class TextureSlots
{
    const int First = 8; // above the slots that raylib uses itself
    readonly Dictionary<string, int> slots = [];
    readonly uint[] bound = new uint[32];

    public int Of(string name) => slots.TryGetValue(name, out int slot) ? slot : slots[name] = First + slots.Count;

    public void Bind(Values values)
    {
        foreach (var (name, texture) in values.Textures)
        {
            int slot = Of(name);
            uint id = texture.OnCard();
            if (bound[slot] == id) continue;
            bound[slot] = id;
            Rlgl.ActiveTextureSlot(slot);
            Rlgl.EnableTexture(id);
            Rlgl.ActiveTextureSlot(0);
        }
    }

    /// <summary>After textures were freed: the card may give their numbers to new ones.</summary>
    public void Forget() => Array.Clear(bound);
}
