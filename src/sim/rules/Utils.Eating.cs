namespace Velmora.Sim;

public static unsafe partial class Utils
{
    /// <param name="head">Null for the character's own.</param>
    public static void StopHeadColliderEating(Frame f, PlayerCharacter* character, HeadCollider* head, bool resetGrassReference, bool resetFoodEaten)
    {
        if (head == null) head = f.GetHeadCollider(character->Fields.HeadCollider);
        if (head == null) return;
        head->Feeding.IsEating = false;
        head->Feeding.HasMoreToEat = false;
        if (resetGrassReference) head->Feeding.GrassIntReference = -1;
        if (resetFoodEaten) head->Feeding.FoodEaten = 0;
    }
}
