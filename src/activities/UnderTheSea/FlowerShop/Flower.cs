namespace Mobbi.UnderTheSea;

/// <summary>A flower of the pattern game. It is dragged into a slot, or tapped to jump into the next one.</summary>
public sealed class Flower : Component, IPointerDown, IDragBegin, IDrag, IPointerUp
{
    /// <summary>As a share of the screen's height.</summary>
    const float SnapDistance = .15f;

    /// <summary>How far above its foot it tumbles around.</summary>
    const float Middle = .25f;

    const float BubbleRate = 9;
    const float WiggleDegrees = 20;

    /// <summary>Units a second when the fish drops it.</summary>
    public float sinkSpeed = 1;

    public ParticleSystem bubbleParticles = null!;
    public Transform meshTransform = null!;
    public ModelRenderer rnderer = null!;
    public SoundClip tapClip = SeaSounds.Blub();
    public SoundClip snapClip = Sound.Clip("brick_click");
    public SoundClip wrongTapClip = Sound.Clip("wobble_small");
    public SoundClip spinClip = Sound.Clip("sparkle_short");
    public KeyCurve wrongTapCurve = new((0, 0), (.12f, 1), (.32f, -.9f), (.52f, .6f), (.72f, -.35f), (1, 0));

    readonly RunToken moveToken = new();
    PointerEvent? touchEventData;
    Plane draggingPlane;
    bool plantedWell;

    public int ColorIndex { get; private set; } = -1;

    public bool Interactable { get; set; }

    /// <summary>Where the fish has dropped it, and where it returns to.</summary>
    public Vector3 dropPos { get; set; }

    public Quaternion dropRotation { get; set; } = Quaternion.Identity;

    public Slot? Slot { get; private set; }

    static BossyFishActivityController Game => BossyFishActivityController.Instance;

    static BossyFish Fish => BossyFish.Instance;

    public void SetColor(int index)
    {
        ColorIndex = index;
        rnderer.Colour = Game.flowerColours[index];
    }

    /// <summary>Takes a slot, or none, and frees the one that it had.</summary>
    public void Occupy(Slot? slot)
    {
        if (Slot?.AttachedFlower == this) Slot.AttachedFlower = null;
        Slot = slot;
        slot?.AttachedFlower = this;
    }

    /// <summary>It stays in its slot for good, even if a finger still holds it.</summary>
    public void Confirm() => plantedWell = true;

    public void PlaySnapSxf() => Play(snapClip);

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!Interactable || touchEventData is { IsDown: true }) return;
        touchEventData = pointer;
        moveToken.Cancel();
        Play(tapClip);
        if (Slot is { IsCorrect: true })
        {
            Confirm();
            TapSpin();
            return;
        }
        draggingPlane = DragPlane.Through(Transform.Position - Vector3.UnitZ);
        Game.InactivityTimer = float.NegativeInfinity;
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (!FollowsFinger(pointer)) return;
        Fish.FollowFlower(this);
        Transform.Rotation = Quaternion.Identity;
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!FollowsFinger(pointer)) return;
        moveToken.Cancel();
        var point = pointer.PointOnPlane(draggingPlane);
        Transform.Position = point with { Y = MathF.Max(point.Y, BossyFishActivityController.FloorLevel) };
        var slot = GetSnappingSlot();
        if (slot is not null) PlaceInSlot(slot);
        if (slot == Slot) return;
        if (slot is not null) PlaySnapSxf();
        if (Slot is not null) PlaySnapSxf();
        Occupy(slot);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        bool obeys = FollowsFinger(pointer);
        if (pointer == touchEventData) touchEventData = null;
        if (!obeys) return;
        if (!Game.IsCelebrating) Game.InactivityTimer = 0;
        Fish.StopFollowingFlower(this);
        if (pointer.IsDragging) Drop();
        else Tap();
    }

    /// <summary>The nearest free slot, as the child sees it, if that is near enough.</summary>
    public Slot? GetSnappingSlot()
    {
        var camera = Camera.For(this);
        var position = camera.ToScreen(Transform.Position).AsVector2();
        float best = SnapDistance * Screen.Height;
        Slot? nearest = null;
        foreach (var slot in Game.Slots)
        {
            float distance = Vector2.Distance(position, camera.ToScreen(slot.Transform.Position).AsVector2());
            if (distance >= best || slot.AttachedFlower is { } other && other != this) continue;
            best = distance;
            nearest = slot;
        }
        return nearest;
    }

    public void JumpToSlot(Slot slot)
    {
        // The fish may have knocked it out under the finger.
        moveToken.Cancel();
        Occupy(slot);
        Fish.FollowFlower(this);
        Interactable = false;
        Run(JumpToSlotCorouitne(slot));
        if (Game.IsRoundComplete()) Game.CelebrateRoundComplete();
    }

    public void IncorrectTap()
    {
        Play(wrongTapClip);
        Wiggle(-Vector3.UnitZ);
    }

    public void DoPrompt() => Wiggle(Vector3.UnitY);

    public void DropBack() => Transform.SetPose(dropPos, dropRotation);

    public void KnockBack()
    {
        Occupy(null);
        Run(KnockBackCoroutine());
    }

    public void Spin() => Run(SpinCoroutine(float.PositiveInfinity, static time => MathF.Min(time, 1)));

    /// <summary>About once round, until its face looks at the child again.</summary>
    public void TapSpin()
    {
        float turns = 1.5f - (Transform.Angles.Y / 360 + .5f).Wrapped(1);
        Play(spinClip);
        Run(SpinCoroutine(1, time => 2 * turns * (1 - time)));
    }

    /// <summary>Floats away, and is gone as soon as it is out of sight.</summary>
    public void Clear()
    {
        Interactable = false;
        Run(ClearCoroutine());
    }

    static void Play(SoundClip clip) => Game.aSource.PlayOneShot(clip);

    bool FollowsFinger(PointerEvent pointer) => pointer == touchEventData && Interactable && !plantedWell;

    void PlaceInSlot(Slot slot) => Transform.SetPose(slot.Transform.Position, slot.Transform.Rotation);

    void Drop()
    {
        if (Slot is null) DropBack();
        else if (Slot.IsCorrect)
        {
            Fish.PositiveReaction(this);
            Confirm();
            if (Game.IsRoundComplete()) Game.CelebrateRoundComplete();
        }
        else Fish.KnockBack(this);
        Game.UpdateActiveSlotHighlight();
    }

    void Tap()
    {
        var active = Game.GetActiveSlot();
        if (active?.ColorIndex == ColorIndex)
        {
            JumpToSlot(active);
            return;
        }
        if (active is not null) IncorrectTap();
        // The press may have caught it in the air.
        if (Slot is null) Run(Settle(moveToken.Next()));
    }

    void Wiggle(Vector3 axis) => Over(1, progress =>
        meshTransform.LocalAngles = axis * (WiggleDegrees * wrongTapCurve.Evaluate(progress)));

    void Tumble(Vector3 axis, float degreesASecond)
    {
        var rotation = Angle.Euler(axis * (degreesASecond * Time.Delta));
        var up = Transform.Up * Middle;
        Transform.SetPose(Transform.Position + up - Vector3.Transform(up, rotation), rotation * Transform.Rotation);
    }

    IEnumerator<Wait> JumpToSlotCorouitne(Slot slot)
    {
        var start = Transform.Position;
        var rotation = Transform.Rotation;
        yield return Over(.5f, progress => Transform.SetPose(
            Vector3.Lerp(start, slot.Transform.Position, progress).Add(y: 1.5f * Easing.Quadratic.Out(1 - MathF.Abs(2 * progress - 1))),
            Blend.Lerp(rotation, slot.Transform.Rotation, progress)));
        PlaySnapSxf();
        Game.UpdateActiveSlotHighlight();
        if (Fish.FollowingFlower == this) Fish.PositiveReaction(this);
        Interactable = true;
    }

    IEnumerator<Wait> SpinCoroutine(float seconds, Func<float, float> turnsASecondAt)
    {
        var run = moveToken.Next();
        float time = 0;
        yield return Over(seconds, _ =>
        {
            bubbleParticles.Rate = BubbleRate;
            Transform.Rotate(y: 360 * turnsASecondAt(time) * Time.Delta);
            time += Time.Delta;
        }, asLongAs: () => run.IsNewest);
        bubbleParticles.Rate = 0;
    }

    IEnumerator<Wait> KnockBackCoroutine()
    {
        var run = moveToken.Next();
        var start = Transform.Position.Add(y: .5f);
        float duration = Vector3.Distance(start, dropPos) / 10;
        PlaySnapSxf();
        yield return Over(duration, progress =>
        {
            float way = Easing.Quadratic.Out(progress);
            Transform.Position = Blend.Lerp(start, dropPos, way).Add(y: Easing.Cubic.Out(progress));
            Tumble(Vector3.UnitX, 1000 * (1 - way));
        }, asLongAs: () => run.IsNewest);
        Run(Settle(run));
    }

    IEnumerator<Wait> Settle(RunToken.RunOf run)
    {
        const float Seconds = 2;
        var start = Transform.Position;
        var rotation = Transform.Rotation;
        yield return Over(Seconds, t =>
        {
            float progress = Easing.Quadratic.In(t);
            Transform.SetPose(Blend.Lerp(start, dropPos, progress), Blend.Lerp(rotation, dropRotation, progress));
        }, asLongAs: () => run.IsNewest);
        if (run.IsNewest) DropBack();
    }

    IEnumerator<Wait> ClearCoroutine()
    {
        const float Ceiling = -1;
        Vector3 pivot = Transform.Position;
        Vector3 velocity = default;
        Vector3 current = new(5, 3, 0);
        float swirl = Chance.Range(270, 540f);
        // One that is still sinking back would be pulled two ways.
        if (Slot is null) moveToken.Cancel();
        PlaySnapSxf();
        for (float time = 0; rnderer.IsVisible; time += Time.Delta)
        {
            float offset = .5f * time;
            velocity += current * Time.Delta;
            pivot += velocity * Time.Delta;
            Transform.Position = pivot + new Vector3(Angle.Direction(swirl * time) * offset, 0);
            Tumble(-Vector3.UnitZ, 360 * MathF.Min(offset, 1));
            if (Transform.Position.Y > Ceiling) Transform.Position = Transform.Position with { Y = Ceiling };
            yield return Wait.Frame;
        }
        Object.Destroy();
    }
}
