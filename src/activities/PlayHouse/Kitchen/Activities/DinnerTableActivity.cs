namespace Mobbi.PlayHouse;

/// <summary>The dinner table and its chairs. When it is tapped, one of the characters at the table takes a bite of the food.</summary>
sealed class DinnerTableActivity : KitchenActivity
{
    public SnapPegDinnerTable[] SitPegs = [];

    KitchenCharacter? lastRolledCharacter;

    /// <summary>Characters at the table, in the order in which they sat down.</summary>
    public List<KitchenCharacter> CharactersSittingAtTable { get; } = [];

    public void AddCharacter(KitchenCharacter sitter)
    {
        if (!CharactersSittingAtTable.Contains(sitter)) CharactersSittingAtTable.Add(sitter);
    }

    public void RemoveCharacter(KitchenCharacter sitter) => CharactersSittingAtTable.Remove(sitter);

    public override void CharacterReachedActivityFloorMark(KitchenCharacter character) => character.PutFoodOnTable();

    public override void AssignItem(FoodItem food)
    {
        base.AssignItem(food);
        food.Unfreeze();
    }

    public override void OnTap()
    {
        var candidates = CharactersSittingAtTable.FindAll(static character => character.Food is null);
        // Not the same character twice in a row.
        if (candidates.Count > 1) candidates.Remove(lastRolledCharacter!);
        lastRolledCharacter = candidates.RandomElement();
        if (Food is { } food) lastRolledCharacter?.Take(food);
    }

    /// <summary>
    /// Returns the nearest chair that is free for a character, or null. Chairs with a low priority value count as nearer.
    /// </summary>
    public SnapPegDinnerTable? GetClosestAvailableSitPeg(Vector3 refPos, KitchenCharacter sitter) =>
        SitPegs.Where(sitter.CanSitOn).MinBy(chair => Vector3.Distance(refPos, chair.Transform.Position) * chair.Priority);
}
