namespace Velmora.Game.Core.Furniture;

/// <summary>What the player has in gold and gems. Wherever it stands, it counts along when something is earned or paid.</summary>
public sealed class Balances : Element
{
    readonly Purse gold = Purse.Gold(), gems = Purse.Gems();

    public Balances() : base("Balances")
    {
        Add(gold.At(0, 0, 228, 96));
        Add(gems.At(240, 0, 224, 96));
        Add(new OnEnableDisableScript(enabled: Settle, disabled: null));
    }

    public void Show(long gold, long gems) => (this.gold.Amount.Value, this.gems.Amount.Value) = (gold, gems);

    /// <summary>Does not count what has changed while nobody saw it.</summary>
    void Settle() { foreach (var purse in (ReadOnlySpan<Purse>)[gold, gems]) purse.Amount.Set(purse.Amount.Value); }

    /// <summary>At the upper right edge of the screen, where earned coins fly to.</summary>
    public Balances InPlace() => this.At(592, 44, 464, 96);
}
