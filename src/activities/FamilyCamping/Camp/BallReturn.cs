namespace Mobbi.FamilyCamping;

/// <summary>
/// Return of the lost beach ball into view. Collisions between the ball and the figures are disabled until it is back, because a figure at
/// the edge of the view could block it.
/// </summary>
sealed class BallReturn(CampingFunBall ball)
{
    /// <summary>Distance from the left edge of the view at which the ball counts as having returned, in units.</summary>
    const float ReturnDistance = 2.5f;

    bool isReturning;

    /// <summary>Disables collisions between the ball and all figures.</summary>
    public void Begin() => SetReturning(true);

    /// <summary>Enables collisions between the ball and the figures when the ball is far enough in view. Called once per frame.</summary>
    /// <param name="leftEdge">X coordinate of the left edge of the view.</param>
    public void EndWhenInView(float x, float leftEdge)
    {
        if (isReturning && x > leftEdge + ReturnDistance) SetReturning(false);
    }

    /// <summary>
    /// Enables collisions between the ball and the children, so that they can catch it during its return. Adults would bounce it out of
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
