namespace Mobbi.PlayHouse;

/// <summary>
/// Draggable balloon that floats below the ceiling. When tapped, it pops, deflates, or squeaks and pushes nearby balloons away.
/// </summary>
sealed class Balloon : Component, IPointerClick, IDragBegin, IDrag
{
    /// <summary>Physics layer for balloons.</summary>
    public const int Layer = 18;

    const float FloatForce = .7f;
    const float ImpulseForce = 1.2f;
    const float ForceRadius = .7f;
    const float SmoothTime = .08f;

    /// <summary>
    /// Distance outside the room at which a balloon is moved back inside, in units. Balloons can escape when others push them through a
    /// wall.
    /// </summary>
    const float EscapedDistance = .3f;

    /// <summary>
    /// Depth of the box used to find nearby balloons, in units. Spans the whole room, so that only the distance on screen matters.
    /// </summary>
    const float NeighbourDepth = 40;

    public PlayroomController room = null!;
    public ParticleSystem deflateBubbles = null!;
    public ParticleSystem explosionParticles = null!;
    public ModelRenderer balloonMesh = null!;
    public PhysicsBody rigidbody = null!;

    /// <summary>Balloon animator, with the triggers "Wobble" and "Deflate".</summary>
    public Animator animator = null!;

    public SoundSource aSource = null!;
    public SoundClip? inflateClip;
    public SoundClip? deflateClip;
    public SoundClip? popClip;
    public SoundClip? squeakClip;

    /// <summary>Minimum (X) and maximum (Y) height to which the player can drag the balloon, in units.</summary>
    public Vector2 dragLockY;

    /// <summary>Pointer that drags the balloon, or the last one that did. Null if there was none.</summary>
    PointerEvent? dragPointer;

    public bool IsInteractable { get; private set; }

    bool IsDragging => dragPointer is { IsDown: true };

    protected override void OnStarted()
    {
        CallEvery(GameRandom.Range(9, 11f), RandomBump, first: GameRandom.Range(3, 5f));
        aSource.PlayOneShot(inflateClip);
        animator.SetTrigger("Wobble");
    }

    void RandomBump()
    {
        if (IsInteractable) ApplyForce(new(GameRandom.Range(-.35f, .35f), 0, 0));
    }

    void ApplyForce(Vector3 direction)
    {
        if (IsDragging) return;
        animator.SetTrigger("Wobble");
        if (rigidbody.IsDynamic) rigidbody.AddImpulse(direction.Add(y: GameRandom.Range(-.4f, -.15f)) * ImpulseForce);
    }

    /// <summary>Makes the balloon float freely and respond to touches. Called once it has left the drawer.</summary>
    public void DisableKinematic()
    {
        IsInteractable = true;
        rigidbody.IsDynamic = true;
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (IsDragging || !IsInteractable) return;
        dragPointer = pointer;
        RunCoroutine(Dragging(pointer));
    }

    IEnumerator<Wait> Dragging(PointerEvent pointer)
    {
        var plane = DragPlane.CreateThrough(Transform.Position);
        Vector3 snapPosVelocity = default;
        rigidbody.IsDynamic = false;
        while (pointer.IsDown)
        {
            var pointerPosition = plane.GetPointUnder(pointer, Camera.GetCameraOf(this)) ?? Transform.Position;
            var target = room.HorizontalRange.ClampPosition(pointerPosition, dragLockY.X);
            target.Y = MathF.Min(target.Y, dragLockY.Y);
            Transform.Position = Smooth.Damp(Transform.Position, target, ref snapPosVelocity, SmoothTime);
            yield return Wait.NextFrame;
        }
        rigidbody.IsDynamic = IsInteractable;
    }

    public void OnDrag(PointerEvent pointer) { }

    public void OnPointerClick(PointerEvent pointer)
    {
        const float PopChance = .3f;
        const float PopOrDeflateChance = .65f;
        if (IsDragging || !IsInteractable) return;
        float roll = GameRandom.NextValue;
        if (roll < PopChance) Disappear(PopBalloon());
        else if (roll < PopOrDeflateChance) Disappear(DeflateAnimation());
        else Squeak();
    }

    /// <summary>
    /// Removes the balloon from the room, so that the drawer can release another one. Runs a coroutine that finally destroys the balloon.
    /// </summary>
    void Disappear(IEnumerator<Wait> steps)
    {
        IsInteractable = false;
        room.balloonDrawer.BalloonCount--;
        RunCoroutine(steps);
    }

    IEnumerator<Wait> PopBalloon()
    {
        const float PopScale = 1.28f;
        const float BurstDelay = .05f;
        const float ParticleSeconds = 1.35f;
        aSource.PlayOneShot(popClip);
        balloonMesh.Transform.LocalScale = new(PopScale);
        PushSurroundingBalloons(2 * ForceRadius);
        yield return Wait.Seconds(BurstDelay);
        DisablePhysics();
        balloonMesh.Object.IsActive = false;
        explosionParticles.StartColourChoices = [balloonMesh.Colour];
        explosionParticles.Play();
        yield return Wait.Seconds(ParticleSeconds);
        Object.Destroy();
    }

    void PushSurroundingBalloons(float radius)
    {
        foreach (var balloon in GetSurroundingBalloons(radius))
        {
            var offset = balloon.Transform.Position - Transform.Position;
            balloon.ApplyForce(offset with { Z = 0 });
        }
    }

    IEnumerable<Balloon> GetSurroundingBalloons(float radius)
    {
        List<Collider> hitColliders = [];
        Toybox.Physics.FindOverlaps(Transform.Position, new(2 * radius, 2 * radius, NeighbourDepth), Quaternion.Identity, hitColliders,
            1u << Layer);
        return hitColliders.Select(static hit => hit.GetInParents<Balloon>()).OfType<Balloon>();
    }

    void DisablePhysics()
    {
        this.Require<Collider>().IsEnabled = false;
        rigidbody.IsDynamic = false;
    }

    IEnumerator<Wait> DeflateAnimation()
    {
        const float Acceleration = 5;
        const float TurningSpeed = 115;
        const float EndScale = .4f;
        deflateBubbles.Play();
        animator.SetTrigger("Deflate");
        aSource.PlayOneShot(deflateClip);
        DisablePhysics();
        float turnDirection = GameRandom.Happens(.5f) ? 1 : -1;
        float speed = 5;
        float startScale = Transform.LocalScale.X;
        for (float time = 0; balloonMesh.IsVisible; time += Time.Delta)
        {
            speed += Acceleration * Time.Delta;
            var position = Transform.Position + Transform.Up * (speed * Time.Delta);
            var rotation = Angle.Euler(0, 0, TurningSpeed * turnDirection * time);
            Transform.SetLocalTransform(position, rotation, new(Blend.Lerp(startScale, EndScale, time)));
            yield return Wait.NextFrame;
        }
        // The sound fades out slightly later than the balloon.
        yield return Over(1.2f, progress => aSource.Volume = 1 - progress);
        Object.Destroy();
    }

    void Squeak()
    {
        PushSurroundingBalloons(ForceRadius);
        aSource.PlayOneShot(squeakClip, volume: .5f);
    }

    protected override void OnPhysicsStep()
    {
        if (IsDragging || !IsInteractable) return;
        var position = Transform.Position;
        var inside = room.HorizontalRange.ClampPosition(position with { Y = MathF.Min(position.Y, dragLockY.Y) });
        if (Vector3.Distance(position, inside) > EscapedDistance) Transform.Position = inside;
        rigidbody.AddForce(Vector3.UnitY * FloatForce);
    }
}
