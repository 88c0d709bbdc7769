namespace Mobbi.UnderTheSea;

/// <summary>Opens the mouth of the adult whale for a food block that comes near.</summary>
sealed class WhaleMouth(Animator animator)
{
    /// <summary>
    /// Squared distance between a food block and the whale's mouth within which the whale starts to open its mouth, in square units.
    /// </summary>
    const float nearEatingDistance = 4.2f;

    /// <summary>Index of the animator layer that opens the whale's mouth.</summary>
    const int MouthLayer = 1;

    /// <summary>From 0 (closed) to 1 (wide open).</summary>
    float openness;

    /// <summary>Opens the mouth wider the closer the food block is, and closes it slowly if there is none. Called once per frame.</summary>
    /// <param name="squaredFoodDistance">Squared distance from the mouth to the food block, or null if there is none.</param>
    public void OpenFor(float? squaredFoodDistance)
    {
        if (squaredFoodDistance is not { } distance) openness = openness.MoveToward(0, .5f * Time.Delta);
        else if (distance < nearEatingDistance) openness = 1 - MathF.Round(distance / nearEatingDistance, 2);
        animator.SetLayerWeight(MouthLayer, 1);
        animator.SetFloat("openMouth", openness);
    }

    /// <summary>Closes the mouth immediately, and leaves it to the animations.</summary>
    public void Close()
    {
        openness = 0;
        animator.SetLayerWeight(MouthLayer, 0);
    }
}
