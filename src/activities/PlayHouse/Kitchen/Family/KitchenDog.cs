namespace Mobbi.PlayHouse;

/// <summary>
/// Component for a pug in the kitchen. The pug begs outside the garden door. Once it has been let in, it follows food and eats what falls
/// to the floor.
/// </summary>
sealed class KitchenDog : Animal
{
    const float MinTimeBetweenMoans = 2;

    /// <summary>Duration of the animation in which the dog wags its tail, in seconds.</summary>
    const float TailLayerSeconds = .8f;

    // Number of sounds that the dog makes outside, at random, and the index of the bark among them. The others are moans.
    const int SoundCount = 4;
    const int BarkIndex = 0;

    public KitchenController room = null!;

    /// <summary>
    /// Colliders that receive taps on the dog. They are disabled while the dog is outside, so that the player can tap the garden door.
    /// </summary>
    public Collider[] tapColliders = [];

    /// <summary>Z coordinate at which the player drags the dog.</summary>
    public float zPos;

    public SoundClip[] whineClips = [];
    public SoundClip[] barkClips = [];
    public SoundClip[] gruntClips = [];
    public SoundClip[] munchClips = [];
    public Transform refOutsideHidden = null!;
    public Transform refOutsideBehindDoor = null!;
    public KitchenWindow door = null!;
    public EatingParticles eatingParticles = null!;

    Coroutine? behaviour;
    Coroutine? turn;
    double lastMoanTime = double.NegativeInfinity;
    double swishesUntil;
    bool isJumping;

    /// <summary>Whether the dog is eating food on the floor, or is on its way to it.</summary>
    public bool IsEating { get; private set; }

    public bool IsOutside => Transform.Position.Z > door.Transform.Position.Z;

    public bool CanFollowInside => IsDining && (!IsOutside || door.IsOpen);

    bool IsDining => room.ActiveArea == Area.Dining;

    public void GoOutside() => StartBehaviour(GoOutsideCoroutine());

    public void EnterKitchen() => StartBehaviour(EnterKitchenCoroutine());

    public void TransitionedToKitchen() => GoOutside();

    public void TransitionedToDining()
    {
        if (IsOutside && !door.IsOpen) StartBehaviour(BegOutsideCoroutine());
    }

    public void KitchenDoorTapped()
    {
        if (IsDining && IsOutside && door.IsOpen) EnterKitchen();
    }

    public void FollowCharacter(KitchenCharacter character)
    {
        if (!IsEating && CanFollowInside) StartBehaviour(FollowCharacterCoroutine(character));
    }

    public void FollowFoodItem(FoodItem food)
    {
        if (!IsEating && CanFollowInside) StartBehaviour(FollowFoodCoroutine(food));
    }

    public void Eat(FoodItem food)
    {
        if (!CanFollowInside) return;
        food.Unfreeze();
        eatingParticles.SetColors(food.skinColor, food.pulpColor);
        StartBehaviour(EatCoroutine(food));
    }

    public override void ToIdle()
    {
        if (!CanFollowInside) return;
        base.ToIdle();
        behaviour?.Stop();
        RequiredWalker.Reset();
        var eye = Camera.GetCameraOf(this).Transform;
        TurnTo(eye);
        SetTemporaryObjectOfInterest(eye, timeOut: 3, overrideCurrent: true);
        lastMoanTime = double.NegativeInfinity;
        Moan();
    }

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, zPos));

    public override void OnTap(PointerEvent eventData)
    {
        if (!IsEating) Bark();
        if (!IsDining) GoOutside();
    }

    protected override void HandleOnDragBegin(PointerEvent eventData) => PlayRandomClip(gruntClips);

    protected override void HandleRelease()
    {
        base.HandleRelease();
        behaviour?.Stop();
        turn?.Stop();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        RunCoroutine(SwishTailPeriodically());
        FlickEarsOccasionally();
        SetTapsAllowed(false);
        animator.ClipEventReached += mark =>
        {
            if (mark.Name == "Bite") eatingParticles.Burst(6, 3);
        };
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        RequiredWalker.IsEnabled = !isInAir && !isJumping;
        if (isDragged) return;
        CurrentWalkSpeed = RequiredWalker.Velocity.Length();
        if (CurrentWalkSpeed > BriskWalkSpeed) ResetNeckRotations();
        // The dog may have followed food through the open door without a call of EnterKitchen.
        if (!IsOutside && !isJumping) SetTapsAllowed(true);
    }

    void SetTapsAllowed(bool isAllowed)
    {
        foreach (var collider in tapColliders) collider.IsEnabled = isAllowed;
    }

    void StartBehaviour(IEnumerator<Wait> steps)
    {
        if (!isDragged) Restart(ref behaviour, steps);
    }

    void PlayRandomClip(SoundClip[] clips)
    {
        if (IsVisible) PlayOnce(GameRandom.Pick(clips));
    }

    void Bark()
    {
        PlayRandomClip(barkClips);
        this.StartNow("Bark");
    }

    void Moan()
    {
        if (!IsVisible || Time.Now - lastMoanTime < MinTimeBetweenMoans) return;
        lastMoanTime = Time.Now;
        PlayRandomClip(whineClips);
    }

    // Starts the tail animation only if it is not running, because this method is called in every frame of a chase.
    void SwishTail()
    {
        if (Time.Now < swishesUntil) return;
        swishesUntil = Time.Now + TailLayerSeconds;
        animator.SetTrigger("TailSwish");
    }

    void SetDestination(Vector3 position, float stoppingDistance = .1f)
    {
        RequiredWalker.StoppingDistance = stoppingDistance;
        RequiredWalker.Destination = position;
    }

    /// <summary>
    /// Coroutine in which the dog walks to a position. If the dog is being dragged or is falling, it starts after it has landed.
    /// </summary>
    IEnumerator<Wait> Walk(Vector3 position)
    {
        while (!RequiredWalker.IsEnabled) yield return Wait.NextFrame;
        SetDestination(position);
        do yield return Wait.NextFrame;
        while (!RequiredWalker.HasArrived);
    }

    Coroutine TurnTo(Transform target)
    {
        const float DegreesPerSecond = 360;
        var startRotation = Transform.Rotation;
        var targetRotation = Angle.LookRotation((target.Position - Transform.Position) with { Y = 0 });
        float duration = Angle.Between(startRotation, targetRotation) / DegreesPerSecond;
        this.StartNow("Jump");
        turn?.Stop();
        turn = Over(duration, progress =>
        {
            ResetNeckRotations();
            Transform.Rotation = Blend.Lerp(startRotation, targetRotation, Easing.Quadratic.InOut(progress));
            SwishTail();
        });
        return turn;
    }

    IEnumerator<Wait> SwishTailPeriodically()
    {
        while (true)
        {
            yield return Wait.Seconds(GameRandom.Range(4, 8f));
            SwishTail();
        }
    }

    IEnumerator<Wait> GoOutsideCoroutine()
    {
        var destination = IsOutside ? refOutsideHidden : refOutsideBehindDoor;
        var walk = RunCoroutine(Walk(destination.Position));
        while (walk.IsRunning)
        {
            // The player may have closed the door in front of the dog.
            if (!door.IsOpen && !IsOutside) door.Open();
            yield return Wait.NextFrame;
        }
        door.Close();
        yield return Wait.For(Walk(refOutsideHidden.Position));
        // The player may have returned to the dining area before the dog was outside.
        if (IsDining) TransitionedToDining();
    }

    IEnumerator<Wait> BegOutsideCoroutine()
    {
        yield return Wait.For(Walk(refOutsideBehindDoor.Position));
        Transform.Rotation = refOutsideBehindDoor.Rotation;
        int sound = GameRandom.Range(0, SoundCount);
        while (true)
        {
            while (!IsDining) yield return Wait.Seconds(.9f);
            sound = PickDifferentSound(sound);
            bool isBarking = sound == BarkIndex;
            if (isBarking) Bark();
            else Moan();
            yield return Wait.Seconds(isBarking ? GameRandom.Range(1, 2f) : GameRandom.Range(5, 10f));
        }
    }

    static int PickDifferentSound(int previous) => (previous + GameRandom.Range(1, SoundCount)) % SoundCount;

    IEnumerator<Wait> EnterKitchenCoroutine()
    {
        const float JumpDistance = 2.4f;
        const float JumpHeight = .5f;
        const float JumpSeconds = .5f;
        var start = refOutsideBehindDoor.Position;
        var target = start.Add(z: -JumpDistance);
        PlayRandomClip(barkClips);
        SetTapsAllowed(false);
        this.StartNow("Jump");
        Transform.Rotation = Angle.LookRotation(-Vector3.UnitZ);
        RequiredWalker.IsEnabled = false;
        isJumping = true;
        try
        {
            yield return Over(JumpSeconds,
                progress => Transform.Position = Vector3.Lerp(start, target, progress).Add(y: JumpHeight * Curves.Arc(progress, 0, 1)));
        }
        finally
        {
            isJumping = false;
            Transform.Position = target;
        }
    }

    IEnumerator<Wait> FollowCharacterCoroutine(KitchenCharacter character)
    {
        if (!character.IsSittingBehindTable) PlayRandomClip(barkClips);
        else if (Time.Now - lastMoanTime >= 2 * MinTimeBetweenMoans) Moan();
        bool wasThere = true;
        while (IsDining)
        {
            bool isSeated = character.IsSittingBehindTable;
            ObjectOfInterest = character.HeadTransform;
            bool isThere = Chase(GetPositionBeside(character), GetStoppingDistance(isSeated, wasThere));
            if (isThere && !wasThere) TurnTo(isSeated ? room.dinnerTableActivity.Transform : character.Transform);
            if (isThere) SwishTail();
            wasThere = isThere;
            yield return Wait.NextFrame;
        }
        LookAround();
        GoOutside();
    }

    /// <summary>
    /// Returns the distance at which the dog stops beside a character. Once it has arrived, it stays until the character is further away.
    /// </summary>
    static float GetStoppingDistance(bool isSeated, bool wasThere)
    {
        const float ArrivalDistance = .1f;
        const float SeatedTolerance = 2 * ArrivalDistance;
        const float StandingTolerance = 1;
        if (!wasThere) return ArrivalDistance;
        return isSeated ? SeatedTolerance : StandingTolerance;
    }

    Vector3 GetPositionBeside(KitchenCharacter character)
    {
        if (character.IsSittingBehindTable) return room.dinnerTableActivity.FloorMark.Position.Add(x: 1, z: -1.5f);
        float side = character.Transform.Forward.X >= 0 ? 1 : -1;
        return character.Transform.Position.Add(x: side, z: -2) with { Y = 0 };
    }

    IEnumerator<Wait> FollowFoodCoroutine(FoodItem food)
    {
        const float ArrivalDistance = 1;
        const float Tolerance = 2;
        PlayRandomClip(barkClips);
        bool wasThere = false;
        while (IsDining && food.IsAlive)
        {
            var position = new Vector3(food.Transform.Position.X, 0, room.foodDraggingZPos + 1.4f);
            ObjectOfInterest = food.Transform;
            SwishTail();
            bool isThere = Chase(position, wasThere ? Tolerance : ArrivalDistance);
            if (isThere && !wasThere)
            {
                TurnTo(food.Transform);
                Moan();
            }
            wasThere = isThere;
            yield return Wait.NextFrame;
        }
        LookAround();
        yield return Wait.Seconds(.3f);
        Moan();
        if (!IsDining) GoOutside();
    }

    /// <summary>
    /// Makes the dog walk towards a position, which may change from frame to frame. Stops and returns true when the dog is close enough.
    /// </summary>
    /// <param name="nearEnough">Distance at which the dog stops, in units.</param>
    bool Chase(Vector3 position, float nearEnough)
    {
        const float MinMovement = .1f;
        position = WalkArea.FindFor(Object.Scene)?.FindNearestFree(position) ?? position;
        if (Vector3.Distance(Transform.Position, position) <= nearEnough)
        {
            RequiredWalker.Reset();
            return true;
        }
        if (!RequiredWalker.IsEnabled) return false;
        bool hasNoPath = !RequiredWalker.HasPath && !RequiredWalker.IsPathPending;
        if (hasNoPath || Vector3.Distance(RequiredWalker.Destination, position) > MinMovement)
            SetDestination(position, stoppingDistance: 0);
        return false;
    }

    IEnumerator<Wait> EatCoroutine(FoodItem food)
    {
        food.IsInteractable = false;
        IsEating = true;
        try
        {
            yield return Wait.NextFrame;
            PlayRandomClip(gruntClips);
            var position = food.Transform.Position;
            var bounds = food.GetRendererBounds();
            float side = Camera.GetCameraOf(this).Transform.Position.X >= position.X ? 1 : -1;
            yield return Wait.For(Walk(position.Add(x: side * (bounds.Max.X - bounds.Centre.X + .6f))));
            yield return Wait.For(TurnTo(food.Transform));
            animator.SetTrigger("Eat");
            PlayRandomClip(munchClips);
            while (!animator.IsInState("Eat")) yield return Wait.NextFrame;
            while (animator.IsInState("Eat") && animator.GetProgress() < .9f) yield return Wait.NextFrame;
            food.DetachAndDestroy();
        }
        finally
        {
            IsEating = false;
            // The dog may have been interrupted before it ate the food.
            if (food.IsAlive) food.IsInteractable = true;
        }
        if (IsDining) ToIdle();
        else GoOutside();
    }
}
