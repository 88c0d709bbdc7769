namespace Mobbi.PlayHouse;

/// <summary>A balloon that floats under the ceiling and can be dragged. At a tap it pops, whizzes off, or nudges its neighbours.</summary>
sealed class Balloon : Component, IPointerUp, IPointerClick, IDragBegin, IDrag
{
    /// <summary>The physics layer of all balloons.</summary>
    public const int Layer = 18;

    const float FloatForce = .7f;
    const float ImpulseForce = 1.2f;
    const float ForceRadius = .7f;
    const float SmoothTime = .08f;

    /// <summary>Whatever is so far outside the room has been squeezed through a wall or the ceiling by others.</summary>
    const float EscapedDistance = .3f;

    /// <summary>Deep enough that balloons are neighbours wherever they are near in the picture.</summary>
    const float NeighbourDepth = 40;

    public PlayroomController room = null!;
    public ParticleSystem deflateBubbles = null!;
    public ParticleSystem explosionParticles = null!;
    public ModelRenderer balloonMesh = null!;
    public PhysicsBody rigidbody = null!;

    /// <summary>Answers to "Wobble" and "Deflate".</summary>
    public Animator animator = null!;

    public SoundSource aSource = null!;
    public SoundClip? inflateClip;
    public SoundClip? deflateClip;
    public SoundClip? popClip;
    public SoundClip? squeakClip;

    /// <summary>The lowest and the highest that a finger takes it.</summary>
    public Vector2 dragLockY;

    bool isDragging;

    public bool IsInteractable { get; private set; }

    /// <summary>It has come out of the drawer, and floats by itself.</summary>
    public void DisableKinematic() => rigidbody.IsDynamic = IsInteractable = true;

    public void OnPointerUp(PointerEvent pointer) => isDragging = false;

    public void OnDragBegin(PointerEvent pointer)
    {
        if (!isDragging && IsInteractable) Run(Dragging(pointer));
    }

    public void OnDrag(PointerEvent pointer) { }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (isDragging || pointer.IsDragging || !IsInteractable) return;
        float roll = Chance.Value;
        if (roll >= .65f)
        {
            GetSurroundingBalloons(ForceRadius);
            aSource.PlayOneShot(squeakClip, .5f);
            return;
        }
        IsInteractable = false;
        room.balloonDraw.BalloonCount--;
        Run(roll < .3f ? PopBalloon() : DeflateAnimation());
    }

    protected override void OnStarted()
    {
        CallEvery(Chance.Range(9, 11f), RandomBump, first: Chance.Range(3, 5f));
        aSource.PlayOneShot(inflateClip);
        animator.SetTrigger("Wobble");
    }

    protected override void OnPhysicsStep()
    {
        if (isDragging || !IsInteractable) return;
        var position = Transform.Position;
        var inside = room.Dimensions.Hold(position with { Y = MathF.Min(position.Y, dragLockY.Y) });
        if (Vector3.Distance(position, inside) > EscapedDistance) Transform.Position = inside;
        rigidbody.AddForce(Vector3.UnitY * FloatForce);
    }

    void RandomBump()
    {
        if (IsInteractable) ApplyForce(new(Chance.Range(-.35f, .35f), 0, 0));
    }

    void ApplyForce(Vector3 direction)
    {
        if (isDragging) return;
        animator.SetTrigger("Wobble");
        if (rigidbody.IsDynamic) rigidbody.AddImpulse(direction.Add(y: Chance.Range(-.4f, -.15f)) * ImpulseForce);
    }

    /// <summary>Nudges them away from this one.</summary>
    void GetSurroundingBalloons(float radius)
    {
        List<Collider> hitColliders = [];
        Toybox.Physics.Overlaps(Transform.Position, new(2 * radius, 2 * radius, NeighbourDepth), Quaternion.Identity, hitColliders,
            1u << Layer);
        foreach (var hit in hitColliders) hit.GetAbove<Balloon>()?.ApplyForce((hit.Transform.Position - Transform.Position) with { Z = 0 });
    }

    IEnumerator<Wait> PopBalloon()
    {
        aSource.PlayOneShot(popClip);
        balloonMesh.Transform.LocalScale = new(1.28f);
        GetSurroundingBalloons(2 * ForceRadius);
        yield return Wait.Seconds(.05f);
        balloonMesh.Object.IsActive = rigidbody.IsDynamic = this.Require<Collider>().IsEnabled = false;
        explosionParticles.StartColours = [balloonMesh.Colour];
        explosionParticles.Play();
        yield return Wait.Seconds(1.35f);
        Object.Destroy();
    }

    IEnumerator<Wait> DeflateAnimation()
    {
        const float Acceleration = 5, TurningSpeed = 115;
        deflateBubbles.Play();
        animator.SetTrigger("Deflate");
        aSource.PlayOneShot(deflateClip);
        rigidbody.IsDynamic = this.Require<Collider>().IsEnabled = false;
        float direction = Chance.Happens(.5f) ? 1 : -1;
        float speed = 5;
        float start = Transform.LocalScale.X;
        for (float time = 0; balloonMesh.IsVisible; time += Time.Delta)
        {
            speed += Acceleration * Time.Delta;
            Transform.SetLocal(Transform.Position + Transform.Up * (speed * Time.Delta), Angle.Euler(0, 0, TurningSpeed * direction * time),
                new(Blend.Lerp(start, .4f, time)));
            yield return Wait.Frame;
        }
        // It is heard a little longer than it is seen.
        yield return Over(1.2f, progress => aSource.Volume = 1 - progress);
        Object.Destroy();
    }

    IEnumerator<Wait> Dragging(PointerEvent pointer)
    {
        var plane = DragPlane.Through(Transform.Position);
        Vector3 snapPosVelocity = default;
        rigidbody.IsDynamic = false;
        for (isDragging = true; isDragging;)
        {
            var target = room.Dimensions.Hold(plane.PointUnder(pointer, Object.Scene.MainCamera) ?? Transform.Position, dragLockY.X);
            Transform.Position =
                Smooth.Damp(Transform.Position, target with { Y = MathF.Min(target.Y, dragLockY.Y) }, ref snapPosVelocity, SmoothTime);
            yield return Wait.Frame;
        }
        rigidbody.IsDynamic = IsInteractable;
    }
}
