namespace Mobbi.PlayHouse;

/// <summary>Dinner table with chairs. When the player taps the table, a character sitting there takes a bite of the food.</summary>
sealed class DinnerTableActivity : KitchenActivity
{
    public SnapPegDinnerTable[] SitPegs = [];

    KitchenCharacter? lastRolledCharacter;

    /// <summary>Characters sitting at the table, in the order in which they sat down.</summary>
    public List<KitchenCharacter> CharactersSittingAtTable { get; } = [];

    public void AddCharacter(KitchenCharacter diner)
    {
        if (!CharactersSittingAtTable.Contains(diner)) CharactersSittingAtTable.Add(diner);
    }

    public void RemoveCharacter(KitchenCharacter diner) => CharactersSittingAtTable.Remove(diner);

    public override void CharacterReachedActivityFloorMark(KitchenCharacter character) => character.PutFoodOnTable();

    public override void AssignItem(FoodItem food)
    {
        base.AssignItem(food);
        food.Unfreeze();
    }

    public override void OnTap()
    {
        var candidates = CharactersSittingAtTable.FindAll(static character => character.Food is null);
        // Do not choose the same character twice in a row.
        if (candidates.Count > 1) candidates.RemoveAll(character => character == lastRolledCharacter);
        lastRolledCharacter = candidates.RandomElement();
        if (Food is { } food) lastRolledCharacter?.Take(food);
    }

    /// <summary>
    /// Returns the nearest chair available to a character, or null. Each distance is multiplied by the chair's
    /// <see cref="SnapPegDinnerTable.Priority"/>.
    /// </summary>
    public SnapPegDinnerTable? GetClosestAvailableSitPeg(Vector3 refPos, KitchenCharacter diner) =>
        SitPegs.Where(diner.CanSitOn).MinBy(chair => Vector3.Distance(refPos, chair.Transform.Position) * chair.Priority);
}
