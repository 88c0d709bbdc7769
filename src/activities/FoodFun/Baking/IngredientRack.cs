namespace Mobbi.FoodFun;

/// <summary>Rack with the ingredients for the chosen cake. The player adds one ingredient at a time to the bowl.</summary>
sealed class IngredientRack(TimeToBakeController game)
{
    readonly List<Ingredients> activeIngredients = [];
    Coroutine? wobble;

    public IReadOnlyList<Ingredients> Ingredients => activeIngredients;

    /// <summary>Ingredient that the player is adding to the bowl, or null if there is none.</summary>
    public Ingredients? Active { get; private set; }

    /// <summary>Fraction of the ingredients already in the bowl, from 0 to 1.</summary>
    public float AddedFraction => activeIngredients.Count(static ingredient => ingredient.IsAdded) / (float)activeIngredients.Count;

    /// <summary>Instantiates ingredient prefabs in the slots of the rack, in random order.</summary>
    public void Fill(IEnumerable<SceneObject> prefabs)
    {
        List<SceneObject> templates = [.. prefabs];
        GameRandom.Shuffle(templates);
        foreach (var (template, slot) in templates.Zip(game.ingredientsOptions))
            activeIngredients.Add(template.Copy(slot, slot.Position, isActive: true).RequireInChildren<Ingredients>());
    }

    /// <summary>Makes an ingredient the active one. All others fade in colour and return to the rack.</summary>
    public void Select(Ingredients ingredient)
    {
        Active = ingredient;
        StopWobblingIngredients();
        foreach (var other in activeIngredients)
            if (other != ingredient) other.SetInActive();
    }

    public void ClearSelection()
    {
        Active = null;
        StopWobblingIngredients();
        foreach (var ingredient in activeIngredients) ingredient.SetIdleState();
    }

    /// <summary>Cancels all interactions with the ingredients when the player leaves the sub-scene.</summary>
    public void SetTransitionAwayState()
    {
        Active = null;
        StopWobblingIngredients();
        foreach (var ingredient in activeIngredients) ingredient.SetTransitionAwayState();
    }

    public void WobbleIngredients() => game.Restart(ref wobble, WobbleAnimation.WobbleInTurn(game.ingredientsOptions));

    void StopWobblingIngredients()
    {
        wobble?.Stop();
        foreach (var slot in game.ingredientsOptions) slot.LocalRotation = Quaternion.Identity;
    }

    /// <summary>Destroys all ingredients, including those already in the bowl.</summary>
    public void Clear()
    {
        Active = null;
        foreach (var ingredient in activeIngredients) ingredient.DestroyObject();
        activeIngredients.Clear();
    }
}
