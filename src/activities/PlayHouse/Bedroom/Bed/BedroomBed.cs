namespace Mobbi.PlayHouse;

/// <summary>The bed. A tap calls whoever stands near into it, and its mattress dips under a bouncing kid.</summary>
sealed class BedroomBed : Component, IPointerClick
{
    const float DipDepth = .05f;

    public BedroomController room = null!;
    public Blanket blanket = null!;
    public BedSnapPeg childPeg = null!;
    public BedSnapPeg adultPeg = null!;

    /// <summary>The mattress.</summary>
    public Transform meshTransform = null!;

    Coroutine? bouncing;
    Vector3 bedPosition;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!childPeg.IsFree || !adultPeg.IsFree) return;
        if (room.GetNearestCharacter(childPeg.Transform.Position) is not { } nearest) blanket.Signal();
        else nearest.HopOnto(nearest is BedroomKid ? childPeg : adultPeg);
    }

    public void Bounce() => Over(ref bouncing, .2f,
        progress => meshTransform.LocalPosition = bedPosition.Add(y: -DipDepth * (1 - MathF.Abs(2 * progress - 1))));

    public void StopBouncing()
    {
        bouncing?.Stop();
        meshTransform.LocalPosition = bedPosition;
    }

    protected override void OnCreated() => bedPosition = meshTransform.LocalPosition;
}
