namespace Mobbi.PlayHouse;

/// <summary>Bed that calls a nearby character when tapped. The mattress dips when the kid bounces on it.</summary>
sealed class BedroomBed : Component, IPointerClick
{
    const float DipDepth = .05f;

    public BedroomController room = null!;
    public Blanket blanket = null!;
    public BedSnapPeg childPeg = null!;
    public BedSnapPeg adultPeg = null!;

    /// <summary>Mattress, which dips when the kid bounces on it.</summary>
    public Transform meshTransform = null!;

    Coroutine? bouncing;
    Vector3 bedPosition;

    protected override void OnCreated() => bedPosition = meshTransform.LocalPosition;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!childPeg.IsFree || !adultPeg.IsFree) return;
        var nearest = room.GetNearestCharacter(childPeg.Transform.Position);
        if (nearest is null) blanket.Signal();
        else nearest.HopOnto(nearest is BedroomKid ? childPeg : adultPeg);
    }

    public void Bounce()
    {
        const float Seconds = .2f;
        Over(ref bouncing, Seconds, progress =>
        {
            float depth = DipDepth * (1 - MathF.Abs(2 * progress - 1));
            meshTransform.LocalPosition = bedPosition.Add(y: -depth);
        });
    }

    public void StopBouncing()
    {
        bouncing?.Stop();
        meshTransform.LocalPosition = bedPosition;
    }
}
