using Velmora.Game.Core.Events;
using Velmora.Lockstep;

namespace Velmora.Game.Match.Play;

/// <summary>Lets components hear what the animals of the running match do.</summary>
static class Deeds
{
    extension(Component component)
    {
        /// <summary>
        /// For what shows at once and leaves nothing behind. The player's own animal answers immediately. What the others do comes when it is
        /// certain: until this machine hears of their turns it lets them run on, into trees and each other.
        /// </summary>
        /// <param name="doer">Whose deed the event tells.</param>
        public void HearDeed<T>(Func<T, EntityRef> doer, Action<T> listener) where T : SimEvent<T>, new()
        {
            component.Hear<T>(e => { if (QuantumHelpers.IsOwnAnimal(doer(e))) listener(e); });
            component.HearCertain<T>(e => { if (!QuantumHelpers.IsOwnAnimal(doer(e))) listener(e); });
        }
    }
}
