namespace Mobbi.PlayHouse;

/// <summary>The dinner table with its chairs. A tap lets one of those who sit there take a bite.</summary>
sealed class DinnerTableActivity : KitchenActivity
{
    public SnapPegDinnerTable[] SitPegs = [];

    KitchenCharacter? lastRolledCharacter;

    /// <summary>In the order in which they sat down.</summary>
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
        var hungry = CharactersSittingAtTable.FindAll(static character => character.Food is null);
        if (hungry.Count > 1) hungry.Remove(lastRolledCharacter!);
        lastRolledCharacter = hungry.RandomElement();
        if (Food is { } food) lastRolledCharacter?.Take(food);
    }

    public SnapPegDinnerTable? GetClosestAvailableSitPeg(Vector3 refPos, KitchenCharacter sitter) =>
        SitPegs.Where(sitter.CanSitOn).MinBy(chair => Vector3.Distance(refPos, chair.Transform.Position) * chair.Priority);
}
