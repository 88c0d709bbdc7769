namespace Mobbi.FamilyCamping;

/// <summary>
/// Return of the lost beach ball into view. On its way, the ball passes through all figures, because one at the edge of the view could
/// block it.
/// </summary>
sealed class BallReturn(CampingFunBall ball)
{
    /// <summary>Distance from the left edge of the view at which the ball has returned, in units.</summary>
    const float ReturnDistance = 2.5f;

    bool isReturning;

    /// <summary>Makes the ball pass through all figures.</summary>
    public void Begin() => SetReturning(true);

    /// <summary>Makes the ball bounce off all figures again when it is far enough in view. Called once per frame.</summary>
    /// <param name="leftEdge">X coordinate of the left edge of the view.</param>
    public void EndWhenInView(float x, float leftEdge)
    {
        if (isReturning && x > leftEdge + ReturnDistance) SetReturning(false);
    }

    /// <summary>
    /// Lets children catch the ball, even if it is still returning. Adults at the edge would bounce it out of view again.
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
