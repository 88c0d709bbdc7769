namespace Mobbi.PlayHouse;

/// <summary>Pug that begs outside the garden door. Once let in, it follows food and eats whatever falls on the floor.</summary>
sealed class KitchenDog : KitchenPet
{
    public KitchenController room = null!;

    /// <summary>
    /// Colliders that receive taps on the dog. Disabled while the dog is outside, so that the player can tap the garden door.
    /// </summary>
    public Collider[] tapColliders = [];

    /// <summary>Z coordinate of the plane in which the player drags the dog.</summary>
    public float zPos;

    public Transform refOutsideHidden = null!;
    public Transform refOutsideBehindDoor = null!;
    public KitchenWindow door = null!;
    public EatingParticles eatingParticles = null!;

    /// <summary>Coroutine of the dog's current behaviour, such as begging outside or following food.</summary>
    Coroutine? behaviour;

    bool isJumping;

    /// <summary>Whether the dog is eating food on the floor or is on its way to it.</summary>
    public bool IsEating { get; private set; }

    public bool IsOutside => Transform.Position.Z > door.Transform.Position.Z;

    public bool CanFollowInside => IsDiningAreaActive && (!IsOutside || door.IsOpen);

    bool IsDiningAreaActive => room.ActiveArea == Area.Dining;

    protected override void OnStarted()
    {
        base.OnStarted();
        SetTapsAllowed(false);
        animator.ClipEventReached += mark =>
        {
            if (mark.Name == "Bite") eatingParticles.Burst(amount: 6, forceMagnitude: 3);
        };
    }

    void SetTapsAllowed(bool isAllowed)
    {
        foreach (var collider in tapColliders) collider.IsEnabled = isAllowed;
    }

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, zPos));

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

    public override void OnTap(PointerEvent eventData)
    {
        if (!IsEating) Bark();
        if (!IsDiningAreaActive) GoOutside();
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
        MoanAtOnce();
    }

    protected override void HandleActionsCancelled()
    {
        base.HandleActionsCancelled();
        behaviour?.Stop();
        StopTurning();
    }

    public void TransitionedToKitchen() => GoOutside();

    public void GoOutside() => StartBehaviour(GoOutsideCoroutine());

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
        if (IsDiningAreaActive) TransitionedToDining();
    }

    public void TransitionedToDining()
    {
        if (IsOutside && !door.IsOpen) StartBehaviour(BegOutsideCoroutine());
    }

    IEnumerator<Wait> BegOutsideCoroutine()
    {
        const float AreaCheckInterval = .9f;
        yield return Wait.For(Walk(refOutsideBehindDoor.Position));
        Transform.Rotation = refOutsideBehindDoor.Rotation;
        var sounds = new BeggingSounds();
        while (true)
        {
            while (!IsDiningAreaActive) yield return Wait.Seconds(AreaCheckInterval);
            sounds.Next();
            if (sounds.IsBark) Bark();
            else Moan();
            yield return Wait.Seconds(sounds.IsBark ? GameRandom.Range(1, 2f) : GameRandom.Range(5, 10f));
        }
    }

    public void KitchenDoorTapped()
    {
        if (IsDiningAreaActive && IsOutside && door.IsOpen) EnterKitchen();
    }

    public void EnterKitchen() => StartBehaviour(EnterKitchenCoroutine());

    IEnumerator<Wait> EnterKitchenCoroutine()
    {
        const float JumpDistance = 2.4f;
        const float JumpHeight = .5f;
        const float JumpSeconds = .5f;
        var start = refOutsideBehindDoor.Position;
        var target = start.Add(z: -JumpDistance);
        // The dog may still be on its way to the door.
        yield return Wait.For(Walk(start));
        if (!door.IsOpen)
        {
            TransitionedToDining();
            yield break;
        }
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

    public void FollowCharacter(KitchenCharacter character)
    {
        if (!IsEating && CanFollowInside) StartBehaviour(FollowCharacterCoroutine(character));
    }

    IEnumerator<Wait> FollowCharacterCoroutine(KitchenCharacter character)
    {
        const float ArrivalDistance = .1f;
        const float SeatedTolerance = 2 * ArrivalDistance;
        const float StandingTolerance = 1;
        if (!character.IsSittingBehindTable) PlayRandomClip(barkClips);
        else Moan(minInterval: 2 * MinTimeBetweenMoans);
        var chase = new DogChase(RequiredWalker, hasArrived: true);
        while (IsDiningAreaActive)
        {
            bool isSeated = character.IsSittingBehindTable;
            ObjectOfInterest = character.HeadTransform;
            chase.Follow(GetPositionBeside(character), ArrivalDistance, isSeated ? SeatedTolerance : StandingTolerance);
            if (chase.HasJustArrived) TurnTo(isSeated ? room.dinnerTableActivity.Transform : character.Transform);
            if (chase.HasArrived) SwishTail();
            yield return Wait.NextFrame;
        }
        LookAround();
        GoOutside();
    }

    Vector3 GetPositionBeside(KitchenCharacter character)
    {
        if (character.IsSittingBehindTable) return room.dinnerTableActivity.FloorMark.Position.Add(x: 1, z: -1.5f);
        float side = character.Transform.Forward.X >= 0 ? 1 : -1;
        return character.Transform.Position.Add(x: side, z: -2) with { Y = 0 };
    }

    public void FollowFoodItem(FoodItem food)
    {
        if (!IsEating && CanFollowInside) StartBehaviour(FollowFoodCoroutine(food));
    }

    IEnumerator<Wait> FollowFoodCoroutine(FoodItem food)
    {
        const float DisappointmentDelay = .3f;
        PlayRandomClip(barkClips);
        var chase = new DogChase(RequiredWalker, hasArrived: false);
        while (IsDiningAreaActive && food.IsAlive)
        {
            var position = new Vector3(food.Transform.Position.X, 0, FoodItem.FloorZ + 1.4f);
            ObjectOfInterest = food.Transform;
            SwishTail();
            chase.Follow(position, arrivalDistance: 1, tolerance: 2);
            if (chase.HasJustArrived)
            {
                TurnTo(food.Transform);
                Moan();
            }
            yield return Wait.NextFrame;
        }
        LookAround();
        yield return Wait.Seconds(DisappointmentDelay);
        Moan();
        if (!IsDiningAreaActive) GoOutside();
    }

    public void Eat(FoodItem food)
    {
        if (!CanFollowInside) return;
        food.Unfreeze();
        eatingParticles.SetColors(food.skinColor, food.pulpColor);
        StartBehaviour(EatCoroutine(food));
    }

    IEnumerator<Wait> EatCoroutine(FoodItem food)
    {
        food.IsInteractable = false;
        IsEating = true;
        try
        {
            yield return Wait.NextFrame;
            PlayRandomClip(gruntClips);
            yield return Wait.For(Walk(GetPositionBeside(food)));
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
        if (IsDiningAreaActive) ToIdle();
        else GoOutside();
    }

    /// <summary>Returns the position where the dog stands to eat food on the floor, on the side of the food nearer to the camera.</summary>
    Vector3 GetPositionBeside(FoodItem food)
    {
        const float MouthDistance = .6f;
        var position = food.Transform.Position;
        var bounds = food.GetRendererBounds();
        float foodRadius = bounds.Max.X - bounds.Centre.X;
        float side = Camera.GetCameraOf(this).Transform.Position.X >= position.X ? 1 : -1;
        return position.Add(x: side * (foodRadius + MouthDistance));
    }

    void StartBehaviour(IEnumerator<Wait> steps)
    {
        if (!isDragged) Restart(ref behaviour, steps);
    }
}
