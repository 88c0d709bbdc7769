namespace Mobbi;

/// <summary>
/// How a brick in a hand comes down on a peg: it hovers beside it, and once it is right above, it glides down and clicks.
/// </summary>
sealed class PegLanding(KiroBrick brick)
{
    /// <summary>Square of the distance on the ground, and height above it, at which a brick counts as arrived at a peg.</summary>
    const float AboveSpot = .02f, OnSpot = .005f;

    /// <summary>Spots that are nearer than this, squared, are one.</summary>
    const float SameSpot = 1e-10f;

    Vector3 prevSnapPosition, snapPosVelocity;
    float smoothTime;

    // It stands right above its peg.
    bool aligned;

    static BrickBuilding Building => BrickBuilding.Instance;

    /// <summary>A finger begins to carry the brick.</summary>
    public void Begin() => smoothTime = brick.snapSmoothTime;

    /// <summary>Moves the brick on towards a spot. Call it once a frame.</summary>
    public void GoTo(Vector3 spot)
    {
        if (Vector3.DistanceSquared(spot, prevSnapPosition) >= SameSpot)
        {
            if (brick.IsClicked) Building.PlayUnclickedAudio(brick.Transform);
            SetClicked(false);
            prevSnapPosition = spot;
        }
        var place = brick.Transform;
        var goal = spot;
        if ((place.Position - spot).With(y: 0).LengthSquared() > AboveSpot)
        {
            smoothTime = brick.snapSmoothTime;
            goal.Y += Building.PegHeight;
        }
        else
        {
            if (!aligned)
            {
                aligned = true;
                snapPosVelocity = default;
                smoothTime = brick.clickSmoothTime;
            }
            if (!brick.IsClicked && MathF.Abs(place.Position.Y - spot.Y) < OnSpot)
            {
                brick.IsClicked = true;
                Building.PlayClickedAudio(brick.Transform);
            }
            place.SetPose(spot with { Y = place.Position.Y }, Quaternion.Identity);
        }
        place.Position = Smooth.Damp(place.Position, goal, ref snapPosVelocity, smoothTime);
    }

    /// <summary>No peg is near any more.</summary>
    public void Leave()
    {
        if (!aligned && !brick.IsClicked) return;
        SetClicked(false);
        Building.PlayUnclickedAudio(brick.Transform);
    }

    /// <summary>It stands on this spot already, so a drag from there knows what it leaves.</summary>
    public void StandOn(Vector3 spot) => prevSnapPosition = spot;

    /// <summary>It is put onto its peg, or off it, without a glide.</summary>
    public void SetClicked(bool isClicked) => brick.IsClicked = aligned = isClicked;
}
