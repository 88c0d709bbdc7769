namespace Mobbi.PlayHouse;

/// <summary>
/// The family dog. It begs behind the garden door, follows food about once it is let in, and eats what falls to the floor.
/// </summary>
sealed class KitchenDog : Animal
{
    const float MinTimeBetweenMoans = 2;
    const float TailLayerSeconds = .8f;

    public KitchenController room = null!;

    /// <summary>Off until it has been inside, so that fingers reach the door.</summary>
    public Collider[] tapColliders = [];

    /// <summary>The depth at which it is carried.</summary>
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

    /// <summary>From when it sets out for food on the floor until that is gone.</summary>
    public bool IsEating { get; private set; }

    public bool IsOutside => Transform.Position.Z > door.Transform.Position.Z;

    public bool CanFollowInside => IsDining && (!IsOutside || door.IsOpen);

    bool IsDining => room.ActiveArea == Area.Dining;

    public void GoOutside() => Behave(GoOutsideCoroutine());

    public void EnterKitchen() => Behave(EnterKitchenCoroutine());

    public void TransitionedToKitchen() => GoOutside();

    public void TransitionedToDining()
    {
        if (IsOutside && !door.IsOpen) Behave(BegOutsideCoroutine());
    }

    public void KitchenDoorTapped()
    {
        if (IsDining && IsOutside && door.IsOpen) EnterKitchen();
    }

    public void FollowCharacter(KitchenCharacter character)
    {
        if (!IsEating && CanFollowInside) Behave(FollowCharacterCoroutine(character));
    }

    public void FollowFoodItem(FoodItem food)
    {
        if (!IsEating && CanFollowInside) Behave(FollowFoodCoroutine(food));
    }

    public void Eat(FoodItem food)
    {
        if (!CanFollowInside) return;
        food.Unfreeze();
        eatingParticles.SetColors(food.skinColor, food.pulpColor);
        Behave(EatCoroutine(food));
    }

    public override void ToIdle()
    {
        if (!CanFollowInside) return;
        base.ToIdle();
        behaviour?.Stop();
        RequiredWalker.Reset();
        var eye = Camera.For(this).Transform;
        TurnTo(eye);
        SetTemporaryObjectOfInterest(eye, 3, true);
        lastMoanTime = double.NegativeInfinity;
        Moan();
    }

    public override Plane GetDraggingPlane() => DragPlane.Through(new(0, 0, zPos));

    public override void OnTap(PointerEvent eventData)
    {
        if (!IsEating) BarkAloud();
        if (!IsDining) GoOutside();
    }

    protected override void HandleOnDragBegin(PointerEvent eventData) => Say(gruntClips);

    protected override void HandleLetGo()
    {
        base.HandleLetGo();
        behaviour?.Stop();
        turn?.Stop();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Run(SwishNowAndThen());
        FlickEarsOccasionally();
        AllowTaps(false);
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
        // However it has come in: it also follows food through the open door.
        if (!IsOutside && !isJumping) AllowTaps(true);
    }

    void AllowTaps(bool allows)
    {
        foreach (var collider in tapColliders) collider.IsEnabled = allows;
    }

    void Behave(IEnumerator<Wait> steps)
    {
        if (!isDragged) Restart(ref behaviour, steps);
    }

    void Say(SoundClip[] clips)
    {
        if (IsVisible) PlayOnce(Chance.Pick(clips));
    }

    void BarkAloud()
    {
        Say(barkClips);
        this.StartNow("Bark");
    }

    void Moan()
    {
        if (!IsVisible || Time.Now - lastMoanTime < MinTimeBetweenMoans) return;
        lastMoanTime = Time.Now;
        Say(whineClips);
    }

    // It is asked for in every frame of a chase, and would never get beyond its first moment.
    void SwishTail()
    {
        if (Time.Now < swishesUntil) return;
        swishesUntil = Time.Now + TailLayerSeconds;
        animator.SetTrigger("TailSwish");
    }

    void WalkOn(Vector3 position, float stoppingDistance = .1f)
    {
        RequiredWalker.StoppingDistance = stoppingDistance;
        RequiredWalker.Destination = position;
    }

    /// <summary>Sends it off, and tells when it is there. It sets out again when it has landed.</summary>
    IEnumerator<Wait> Walk(Vector3 position)
    {
        while (!RequiredWalker.IsEnabled) yield return Wait.Frame;
        WalkOn(position);
        do yield return Wait.Frame;
        while (!RequiredWalker.HasArrived);
    }

    Coroutine TurnTo(Transform target)
    {
        var start = Transform.Rotation;
        var targetRotation = Angle.LookRotation((target.Position - Transform.Position) with { Y = 0 });
        this.StartNow("Jump");
        turn?.Stop();
        return turn = Over(Angle.Between(start, targetRotation) / 360, progress =>
        {
            ResetNeckRotations();
            Transform.Rotation = Blend.Lerp(start, targetRotation, Easing.Quadratic.InOut(progress));
            SwishTail();
        });
    }

    IEnumerator<Wait> SwishNowAndThen()
    {
        while (true)
        {
            yield return Wait.Seconds(Chance.Range(4, 8f));
            SwishTail();
        }
    }

    IEnumerator<Wait> GoOutsideCoroutine()
    {
        // Somebody may shut the door before its nose.
        for (var walk = Run(Walk((IsOutside ? refOutsideHidden : refOutsideBehindDoor).Position)); walk.IsRunning;)
        {
            if (!door.IsOpen && !IsOutside) door.Open();
            yield return Wait.Frame;
        }
        door.Close();
        yield return Wait.For(Walk(refOutsideHidden.Position));
        // The child may have come back to the table before it was out.
        if (IsDining) TransitionedToDining();
    }

    IEnumerator<Wait> BegOutsideCoroutine()
    {
        yield return Wait.For(Walk(refOutsideBehindDoor.Position));
        Transform.Rotation = refOutsideBehindDoor.Rotation;
        for (int lastRoll = Chance.Range(0, 4); ;)
        {
            while (!IsDining) yield return Wait.Seconds(.9f);
            lastRoll = (lastRoll + Chance.Range(1, 4)) % 4;
            if (lastRoll == 0) BarkAloud();
            else Moan();
            yield return Wait.Seconds(lastRoll == 0 ? Chance.Range(1, 2f) : Chance.Range(5, 10f));
        }
    }

    IEnumerator<Wait> EnterKitchenCoroutine()
    {
        var start = refOutsideBehindDoor.Position;
        var target = start.Add(z: -2.4f);
        Say(barkClips);
        AllowTaps(false);
        this.StartNow("Jump");
        Transform.Rotation = Angle.LookRotation(-Vector3.UnitZ);
        RequiredWalker.IsEnabled = false;
        isJumping = true;
        try
        {
            yield return Over(.5f,
                progress => Transform.Position = Vector3.Lerp(start, target, progress).Add(y: .5f * Curves.Arc(progress, 0, 1)));
        }
        finally
        {
            isJumping = false;
            Transform.Position = target;
        }
    }

    IEnumerator<Wait> FollowCharacterCoroutine(KitchenCharacter character)
    {
        const float Inner = .1f, Outer = 1;
        if (!character.IsSittingBehindTable) Say(barkClips);
        else if (Time.Now - lastMoanTime >= 2 * MinTimeBetweenMoans) Moan();
        for (bool wasThere = true; IsDining;)
        {
            bool isSeated = character.IsSittingBehindTable;
            var table = room.dinnerTableActivity;
            var position = isSeated ? table.FloorMark.Position.Add(x: 1, z: -1.5f)
                : character.Transform.Position.Add(x: character.Transform.Forward.X >= 0 ? 1 : -1, z: -2) with { Y = 0 };
            ObjectOfInterest = character.HeadTransform;
            bool isThere = Chase(position, wasThere ? isSeated ? 2 * Inner : Outer : Inner);
            if (isThere && !wasThere) TurnTo(isSeated ? table.Transform : character.Transform);
            if (isThere) SwishTail();
            wasThere = isThere;
            yield return Wait.Frame;
        }
        LookAround();
        GoOutside();
    }

    IEnumerator<Wait> FollowFoodCoroutine(FoodItem food)
    {
        const float Inner = 1, Outer = 2;
        Say(barkClips);
        for (bool wasThere = false; IsDining && food.IsAlive;)
        {
            ObjectOfInterest = food.Transform;
            SwishTail();
            bool isThere = Chase(new(food.Transform.Position.X, 0, room.foodDraggingZPos + 1.4f), wasThere ? Outer : Inner);
            if (isThere && !wasThere)
            {
                TurnTo(food.Transform);
                Moan();
            }
            wasThere = isThere;
            yield return Wait.Frame;
        }
        LookAround();
        yield return Wait.Seconds(.3f);
        Moan();
        if (!IsDining) GoOutside();
    }

    /// <summary>Walks to a place that moves, unless it is near enough to it. Then that is true.</summary>
    bool Chase(Vector3 position, float nearEnough)
    {
        position = WalkArea.Of(Object.Scene)?.Nearest(position) ?? position;
        bool isThere = Vector3.Distance(Transform.Position, position) <= nearEnough;
        if (isThere) RequiredWalker.Reset();
        else if (RequiredWalker.IsEnabled
            && (!RequiredWalker.HasPath && !RequiredWalker.IsPathPending || Vector3.Distance(RequiredWalker.Destination, position) > .1f))
            WalkOn(position, 0);
        return isThere;
    }

    IEnumerator<Wait> EatCoroutine(FoodItem food)
    {
        food.Interactable = false;
        IsEating = true;
        try
        {
            yield return Wait.Frame;
            Say(gruntClips);
            var position = food.Transform.Position;
            var bounds = food.GetRendererBounds();
            float side = Camera.For(this).Transform.Position.X >= position.X ? 1 : -1;
            yield return Wait.For(Walk(position.Add(x: side * (bounds.Max.X - bounds.Centre.X + .6f))));
            yield return Wait.For(TurnTo(food.Transform));
            animator.SetTrigger("Eat");
            Say(munchClips);
            while (!animator.IsInState("Eat")) yield return Wait.Frame;
            while (animator.IsInState("Eat") && animator.Progress() < .9f) yield return Wait.Frame;
            food.Discard();
        }
        finally
        {
            IsEating = false;
            // Kept from its meal, it leaves that to fingers.
            if (food.IsAlive) food.Interactable = true;
        }
        if (IsDining) ToIdle();
        else GoOutside();
    }
}
