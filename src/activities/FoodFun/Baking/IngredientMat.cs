namespace Mobbi.FoodFun;

/// <summary>Mat that marks an ingredient's slot on the rack. Slightly smaller while the ingredient is off the rack.</summary>
sealed class IngredientMat(Ingredients ingredient)
{
    Coroutine? pulse;

    Transform Transform => ingredient.emptyImage;

    /// <summary>Makes the mat pulse once and shrink to 90% of its size, when the ingredient leaves the rack.</summary>
    public void ScaleDownEmptyImage()
    {
        const float Shrinkage = .1f;
        pulse = ingredient.Over(.25f,
            progress => Transform.LocalScale = new(1 + Shrinkage * (2 * Curves.Arc(progress) - progress)));
    }

    /// <summary>Restores the mat's original size, when the ingredient is back on the rack.</summary>
    public void Reset()
    {
        pulse?.Stop();
        Transform.LocalScale = Vector3.One;
    }
}
