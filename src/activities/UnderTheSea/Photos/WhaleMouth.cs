namespace Mobbi.UnderTheSea;

/// <summary>Opens the adult whale's mouth as a food block comes near.</summary>
sealed class WhaleMouth(Animator animator)
{
    /// <summary>Maximum squared distance to a food block for the whale to start opening its mouth, in square units.</summary>
    const float nearEatingDistance = 4.2f;

    /// <summary>Index of the animator layer that opens the whale's mouth.</summary>
    const int MouthLayer = 1;

    /// <summary>How far the whale's mouth is open, from 0 (closed) to 1 (wide open).</summary>
    float openness;

    /// <summary>
    /// Opens the mouth wider the closer the food block is, and slowly closes it if there is none. Call this once per frame.
    /// </summary>
    /// <param name="squaredFoodDistance">Squared distance from the mouth to the food block, or null if there is none.</param>
    public void OpenFor(float? squaredFoodDistance)
    {
        if (squaredFoodDistance is not { } distance) openness = openness.MoveToward(0, .5f * Time.Delta);
        else if (distance < nearEatingDistance) openness = 1 - MathF.Round(distance / nearEatingDistance, 2);
        animator.SetLayerWeight(MouthLayer, 1);
        animator.SetFloat("openMouth", openness);
    }

    /// <summary>Closes the mouth immediately and hands control of it back to the animations.</summary>
    public void Close()
    {
        openness = 0;
        animator.SetLayerWeight(MouthLayer, 0);
    }
}
