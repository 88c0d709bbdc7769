namespace Mobbi.FamilyCamping;

/// <summary>
/// Lets the lost beach ball roll back into view without hitting characters, because one at the edge of the view could block it.
/// </summary>
sealed class BallReturn(CampingFunBall ball)
{
    /// <summary>Distance from the left edge of the view at which the ball has returned, in units.</summary>
    const float ReturnDistance = 2.5f;

    bool isReturning;

    /// <summary>Disables collisions between the ball and all characters.</summary>
    public void Begin() => SetReturning(true);

    /// <summary>
    /// Re-enables collisions between the ball and the characters once the ball is far enough in view. Called once per frame.
    /// </summary>
    /// <param name="leftEdge">X coordinate of the left edge of the view.</param>
    public void EndWhenInView(float x, float leftEdge)
    {
        if (isReturning && x > leftEdge + ReturnDistance) SetReturning(false);
    }

    /// <summary>
    /// Re-enables collisions between the ball and the kids, so that they can catch it during its return. Adults would bounce it out of
    /// view.
    /// </summary>
    public void AllowCatching()
    {
        foreach (var collider in ball.personColliders)
        {
            if (collider.GetInParents<CampingFunChild>() is not null) ball.ballCollider.Ignore(collider, ignore: false);
        }
    }

    void SetReturning(bool value)
    {
        isReturning = value;
        foreach (var collider in ball.personColliders) ball.ballCollider.Ignore(collider, value);
    }
}
