namespace Mobbi.UnderTheSea;

/// <summary>Flower in the pattern game. The player can drag it into a slot, or tap it to make it jump into the next one.</summary>
public sealed class Flower : Component, IPointerDown, IDragBegin, IDrag, IPointerUp, IVisibleWhileDragged
{
    /// <summary>Maximum on-screen distance for a dragged flower to snap to a slot, as a fraction of the screen height.</summary>
    const float SnapDistance = .15f;

    /// <summary>Speed at which the flower sinks after the fish has dropped it, in units per second.</summary>
    public float sinkSpeed = 1;

    public ParticleSystem bubbleParticles = null!;
    public Transform meshTransform = null!;
    public ModelRenderer rnderer = null!;
    public SoundClip tapClip = SeaSounds.GetBubbleSound();
    public SoundClip snapClip = Sound.GetClip("brick_click");
    public SoundClip wrongTapClip = Sound.GetClip("wobble_small");
    public SoundClip spinClip = Sound.GetClip("sparkle_short");
    public KeyframeCurve wrongTapCurve = new((0, 0), (.12f, 1), (.32f, -.9f), (.52f, .6f), (.72f, -.35f), (1, 0));

    PointerEvent? touchEventData;
    Plane draggingPlane;

    /// <summary>Whether the flower is locked in its slot and can no longer be moved by the player.</summary>
    bool plantedWell;

    public int ColorIndex { get; private set; } = -1;

    public bool Interactable { get; set; }

    /// <summary>Position where the fish dropped the flower. The flower returns here if the player releases it outside a slot.</summary>
    public Vector3 dropPos { get; set; }

    public Quaternion dropRotation { get; set; } = Quaternion.Identity;

    public Slot? Slot { get; private set; }

    FlowerMovements Movements => field ??= new(this);

    static BossyFishActivityController Game => BossyFishActivityController.Instance;

    static BossyFish Fish => BossyFish.Instance;

    public void SetColor(int index)
    {
        ColorIndex = index;
        rnderer.Colour = Game.flowerColours[index];
    }

    /// <summary>Assigns the flower to a slot without moving it.</summary>
    /// <param name="slot">New slot, or null to remove the flower from its slot.</param>
    public void AssignSlot(Slot? slot)
    {
        if (Slot?.AttachedFlower == this) Slot.AttachedFlower = null;
        Slot = slot;
        slot?.AttachedFlower = this;
    }

    /// <summary>Locks the flower in its slot, even if the player is still holding it.</summary>
    public void LockInSlot() => plantedWell = true;

    public void PlaySnapSxf() => Play(snapClip);

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!Interactable || touchEventData is { IsDown: true }) return;
        touchEventData = pointer;
        Movements.Cancel();
        Play(tapClip);
        if (Slot is { IsCorrect: true })
        {
            LockInSlot();
            TapSpin();
            return;
        }
        draggingPlane = DragPlane.CreateThrough(Transform.Position - Vector3.UnitZ);
        Game.PausePrompts();
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (!IsMovedBy(pointer)) return;
        Fish.FollowFlower(this);
        Transform.Rotation = Quaternion.Identity;
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!IsMovedBy(pointer)) return;
        Movements.Cancel();
        var point = pointer.GetPointOnPlane(draggingPlane);
        Transform.Position = point with { Y = MathF.Max(point.Y, BossyFishActivityController.FloorLevel) };
        var newSlot = GetSnappingSlot();
        if (newSlot is not null) PlaceInSlot(newSlot);
        if (newSlot != Slot) ChangeSlot(newSlot);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        bool wasHeldByPointer = IsMovedBy(pointer);
        if (pointer == touchEventData) touchEventData = null;
        if (!wasHeldByPointer) return;
        if (!Game.IsCelebrating) Game.RestartPromptDelay();
        Fish.StopFollowingFlower(this);
        bool isTap = !pointer.IsDragging || pointer.MayBeTap && Slot is null;
        if (isTap) Tap(pointer);
        else Drop();
    }

    /// <summary>Returns the closest free slot on screen within snapping distance, or null.</summary>
    public Slot? GetSnappingSlot()
    {
        var freeSlots = Game.Slots.Where(slot => slot.AttachedFlower is null || slot.AttachedFlower == this);
        float maxDistanceSquared = MathF.Pow(SnapDistance * Screen.Height, 2);
        return DistanceUtils.GetNearestObjectByScreenDistance(Transform.Position, freeSlots, Camera.GetCameraOf(this), maxDistanceSquared);
    }

    public void JumpToSlot(Slot slot)
    {
        // Cancels the flower's movement, because the fish may have just knocked it out of a slot.
        Movements.Cancel();
        AssignSlot(slot);
        Fish.FollowFlower(this);
        Interactable = false;
        RunCoroutine(JumpToSlotCorouitne(slot));
        if (Game.IsRoundComplete()) Game.CelebrateRoundComplete();
    }

    public void IncorrectTap()
    {
        Play(wrongTapClip);
        Movements.Wiggle(-Vector3.UnitZ);
    }

    public void DoPrompt() => Movements.Wiggle(Vector3.UnitY);

    public void DropBack() => Transform.SetPose(dropPos, dropRotation);

    public void KnockBack()
    {
        AssignSlot(null);
        Movements.KnockBack();
    }

    public void Spin() => Movements.Spin(float.PositiveInfinity, static time => MathF.Min(time, 1));

    public void TapSpin()
    {
        Play(spinClip);
        Movements.SpinOnce();
    }

    /// <summary>Makes the flower float away, and destroys it once it is off-screen.</summary>
    public void Clear()
    {
        Interactable = false;
        Movements.FloatAway();
    }

    void ChangeSlot(Slot? newSlot)
    {
        if (newSlot is not null) PlaySnapSxf();
        if (Slot is not null) PlaySnapSxf();
        AssignSlot(newSlot);
    }

    static void Play(SoundClip clip) => Game.aSource.PlayOneShot(clip);

    bool IsMovedBy(PointerEvent pointer) => pointer == touchEventData && Interactable && !plantedWell;

    void PlaceInSlot(Slot slot) => Transform.SetPose(slot.Transform.Position, slot.Transform.Rotation);

    void Drop()
    {
        if (Slot is null) DropBack();
        else if (Slot.IsCorrect)
        {
            Fish.PositiveReaction(this);
            LockInSlot();
            if (Game.IsRoundComplete()) Game.CelebrateRoundComplete();
        }
        else Fish.KnockBack(this);
        Game.UpdateActiveSlotHighlight();
    }

    void Tap(PointerEvent pointer)
    {
        var active = Game.GetActiveSlot();
        if (active?.ColorIndex == ColorIndex)
        {
            JumpToSlot(active);
            return;
        }
        if (active is not null) IncorrectTap();
        if (Slot is not null) return;
        // A finger that slips lifts the flower. If it sank back slowly, the next tap could lift it into a slot.
        if (pointer.IsDragging) DropBack();
        // The press may have stopped the flower while it was moving.
        else Movements.SinkToDropPosition();
    }

    IEnumerator<Wait> JumpToSlotCorouitne(Slot slot)
    {
        yield return Movements.JumpTo(slot.Transform);
        PlaySnapSxf();
        Game.UpdateActiveSlotHighlight();
        if (Fish.FollowingFlower == this) Fish.PositiveReaction(this);
        Interactable = true;
    }
}
