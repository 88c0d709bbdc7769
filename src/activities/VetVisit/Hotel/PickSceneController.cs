using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>
/// One owner after another wishes for a pet of the hotel. The child has seen where each is, and finds it again. A visit is one routine,
/// which waits while the child is away.
/// </summary>
sealed class PickSceneController : RoomController<PickSceneController>
{
    /// <summary>The depth in which fingers carry owners and pets.⧉2</summary>
    public const float OwnerZ = -3;
    public const float PetZ = -4;

    const int BoxCount = 5;

    // A tap on the owner brings the wish back.
    const float WishSeconds = 3;

    // How often the hotel has been filled: it goes on where the last visit was.
    static int timesFilled;

    public PickPet[] shortPets = [];
    public PickPet[] tallPets = [];
    public PickProp[] distractors = [];
    public PickPetHotel petHotel = null!;
    public PickTottle[] petOwners = [];
    public Transform petOwnerTargetPosition = null!;
    public Transform doctorTargetPosition = null!;
    public PickDoctor doctor = null!;

    Coroutine? visits;
    Coroutine? joining;

    static PickSceneController() => World.Ended += static () => timesFilled = 0;

    public enum AnimalType { None, Duck, Cat, Llama, Pug, Rabbit, Panda, Sloth, Toucan, YellowBird, WhitePug, BlackCat }

    /// <summary>Who has come for a pet.</summary>
    public PickTottle? Owner { get; private set; }

    /// <summary>The owner has told its wish, and the doors answer.</summary>
    public bool IsInPlay { get; private set; }

    /// <summary>The wished pet, wherever it is.</summary>
    public PickPet? WishedPet { get; private set; }

    static int Level => (timesFilled + 2) / 3;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (visits is not { IsRunning: true }) visits = Run(Visits());
        else if (IsInPlay) Run(petHotel.ShowSneakPeak());
    }

    public override void HandleTimeOut()
    {
        PlayAudio(SFX.rem_mobbi_prompt_01);
        petHotel.SignalAllDoors();
        if (IsInPlay && !Owner!.speechBubble.IsShown) Owner.ShowSpeechBubble(WishSeconds);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        KeepInPlace(doctor, doctorTargetPosition);
    }

    IEnumerator<Wait> Visits()
    {
        while (true)
        {
            var owner = ChoosePetOwner();
            FillHotel(owner);
            yield return Wait.Until(() => IsActiveScene);
            yield return Wait.For(SendInPetOwner(owner));
            yield return Wait.Until(() => owner.IsReadyToExitScene);
            // Two who have found each other wait for the child to see them off. Meanwhile nobody is kept from anything.
            SetTouchable(owner, !IsActiveScene);
            yield return Wait.Until(() => IsActiveScene);
            SetTouchable(owner, false);
            petHotel.CloseAllDoors();
            yield return Wait.For(WalkOut(owner));
            Owner = null;
            WishedPet!.Object.Destroy();
            owner.Object.Destroy();
            yield return Wait.For(petHotel.ShuffleBoxes());
        }
    }

    void SetTouchable(PickTottle owner, bool isTouchable)
    {
        owner.IsTouchable = WishedPet!.IsTouchable = isTouchable;
        petHotel.SetAllItemsTouchable(isTouchable);
    }

    PickTottle ChoosePetOwner()
    {
        var owner = Owner = Chance.Pick(petOwners).Object.Copy(isActive: false).Require<PickTottle>();
        owner.OnCelebrationBegin += HandleCelebrationBegin;
        owner.speechBubble.OnBubbleTap += HandleSpeechBubbleTap;
        owner.petHoldPoint.OnItemAttached += HandlePetAttachedToOwner;
        KeepInPlace(owner, petOwnerTargetPosition);
        return owner;
    }

    void FillHotel(PickTottle owner)
    {
        ResetTimeout();
        timesFilled++;
        petHotel.DestroyAllItems();
        List<Component> items = [];
        if (Chance.Happens(.5f)) items.Add(Chance.Pick(tallPets));
        if (Chance.Happens(.5f)) items.Add(Chance.Pick(distractors));
        items.AddRange(shortPets.OrderBy(static _ => Chance.Value).Take(BoxCount - items.Count));
        items = [.. items.OrderBy(static _ => Chance.Value)];
        var wished = items.OfType<PickPet>().First();
        owner.SetDesiredPet(wished, Level);
        foreach (var template in items)
        {
            var item = template.Object.Copy(isActive: true);
            if (item.Get<PickProp>() is { } prop) prop.OnSurprise += HandleDistractorSurprise;
            if (item.Get<PickPet>() is { } pet)
            {
                pet.OnTap += _ => HandlePetTap(pet);
                pet.OnDragEnd += (_, _) => HandlePetDragEnd(pet);
                pet.OnDetached += (_, point) => HandlePetDetached(pet, point);
                if (template == wished)
                {
                    WishedPet = pet;
                    pet.AddAttachPoint(owner.petHoldPoint);
                }
            }
            petHotel.AddItem(item.Require<IAttachable>());
        }
        petHotel.SetAllItemsTouchable(false);
    }

    IEnumerator<Wait> SendInPetOwner(PickTottle owner)
    {
        owner.Object.IsActive = true;
        owner.Transform.Position = Camera.For(this).RightEdge(petOwnerTargetPosition.Position, beyond: 2);
        owner.IsTouchable = false;
        yield return Go(owner, petOwnerTargetPosition);
        ResetTimeout();
        owner.Do(FaceChild);
        doctor.WhenIdle(() => doctor.TurnTo(PracticeFigure.Viewer));
        yield return Wait.For(petHotel.ShowSneakPeak());
        yield return Wait.Seconds(.25f);
        ResetTimeout();
        FetchBack(doctor, doctorTargetPosition);
        owner.IsTouchable = true;
        owner.ShowSpeechBubble(WishSeconds);
        petHotel.SetAllItemsTouchable(true);
        IsInPlay = true;
    }

    IEnumerator<Wait> WalkOut(PickTottle owner)
    {
        var exitPoint = Add("Way out", Camera.For(this).RightEdge(petOwnerTargetPosition.Position, beyond: 2));
        yield return Go(owner, exitPoint.Transform);
        exitPoint.Destroy();
    }

    // Whoever may be touched, and so taken off his way, only gets a moment to go on.
    static Wait Go(PickTottle owner, Transform target)
    {
        owner.Require<SteeredAiAgent>().IgnoreBounds = owner.collisionHandler.ShouldIgnoreCollisions = true;
        return owner.Do(task => WalkTo(task, owner, target)).End();
    }

    static IEnumerator<Wait> WalkTo(FigureTask task, PickTottle owner, Transform target)
    {
        yield return task.Seek(target, .3f);
        owner.Require<SteeredAiAgent>().IgnoreBounds = owner.collisionHandler.ShouldIgnoreCollisions = false;
    }

    static IEnumerator<Wait> FaceChild(FigureTask task)
    {
        yield return task.TurnTo(PracticeFigure.Viewer);
    }

    void HandlePetTap(PickPet pet)
    {
        if (!IsInPlay) return;
        if (pet == WishedPet)
        {
            Run(ReturnPet(pet, Owner!));
            return;
        }
        PlaySoundOnTransform(pet.negativeSound, pet.Transform);
        pet.WhenIdle(() => pet.Freak());
        ReactTogether(static figure => figure.Fret());
    }

    void HandlePetDragEnd(PickPet pet)
    {
        if (pet.IsAttached) return;
        if (pet == WishedPet) Run(ReturnPet(pet, Owner!));
        else pet.Do(task => RunOff(task, pet));
    }

    /// <summary>A finger has pulled it out of its box.</summary>
    void HandlePetDetached(PickPet pet, AttachPoint point)
    {
        if (!pet.IsDragging || pet == WishedPet || point is PickPetHoldPoint) return;
        Startle(doctor);
        if (Owner is { IsTouchable: true } owner) Startle(owner);

        void Startle(PracticeFigure figure)
        {
            figure.Freak();
            figure.SetTemporaryObjectOfInterest(pet.Transform, 2, true);
        }
    }

    void HandlePetAttachedToOwner(IAttachable item, AttachPoint arms)
    {
        var pet = (PickPet)item;
        var owner = Owner!;
        owner.speechBubble.Pop();
        // By a finger, which may still hold it or have let go of it above the arms. A hand-over celebrates by itself.
        if (IsInPlay) Restart(ref joining, WhenLetGo(pet, owner));
    }

    IEnumerator<Wait> WhenLetGo(PickPet pet, PickTottle owner)
    {
        yield return Wait.Until(() => !pet.IsDragging);
        if (pet.AttachPoint != owner.petHoldPoint) yield break;
        IsInPlay = false;
        yield return Wait.For(owner.CelebrateWithPet(pet));
    }

    /// <summary>The right one hops out of its box, the two run to each other, and it jumps into the owner's arms.</summary>
    IEnumerator<Wait> ReturnPet(PickPet pet, PickTottle owner)
    {
        if (!IsInPlay) yield break;
        IsInPlay = false;
        PlaySoundOnTransform(pet.positiveSound, pet.Transform);
        owner.IsTouchable = false;
        pet.IsTouchable = false;
        owner.collisionHandler.ShouldIgnoreCollisions = true;
        var running = pet.Do(task => RunToOwner(task, pet, owner));
        var turning = owner.Do(task => TurnToPet(task, pet));
        yield return Wait.Until(() => !running.IsRunning && !turning.IsRunning);
        PlaySoundOnTransform(SFX.rem_mobbi_item_transition, pet.Transform);
        while (pet.AttachPoint != owner.petHoldPoint)
        {
            yield return Wait.Until(() => pet.IsIdle);
            if (!pet.JumpToAttachPoint(owner.petHoldPoint, .35f, Utils.JumpCurve, 1.25f)) yield return Wait.Frame;
        }
        yield return Wait.For(owner.CelebrateWithPet(pet));
    }

    static IEnumerator<Wait> RunToOwner(FigureTask task, PickPet pet, PickTottle owner)
    {
        if (pet.IsAttached) yield return pet.HopTo(task, () => pet.FloorAt(0, -2.75f), .35f, .75f);
        yield return task.TurnTo(owner.Transform);
        yield return task.Seek(owner.Transform, 2, doRun: true);
    }

    static IEnumerator<Wait> TurnToPet(FigureTask task, PickPet pet)
    {
        yield return task.TurnTo(pet.Transform);
    }

    /// <summary>A wrong pet that is let loose runs about, and out of the picture.</summary>
    IEnumerator<Wait> RunOff(FigureTask task, PickPet pet)
    {
        pet.IsTouchable = false;
        yield return task.Step(onComplete => pet.Wander(3, doRun: true, onComplete));
        pet.Require<SteeredAiAgent>().IgnoreBounds = true;
        var exit = Add("Way out for pets", Camera.For(this).LeftEdge(doctorTargetPosition.Position, beyond: 2));
        try
        {
            yield return task.Seek(exit.Transform, .35f, doRun: true);
        }
        finally { exit.Destroy(); }
        NextFrame(pet.Object.Destroy);
    }

    void HandleCelebrationBegin()
    {
        PlayAudio(SFX.rem_mobbi_nt_general_success_01);
        petHotel.CloseAllDoors();
        petHotel.SetAllItemsTouchable(false);
        doctor.WhenIdle(() => doctor.Celebrate());
    }

    void HandleSpeechBubbleTap(int taps)
    {
        ResetTimeout();
        if (taps < 3) return;
        if (taps == 3) PlayAudio(SFX.rem_mobbi_prompt_01);
        if (petHotel.DoorOf(Owner!.DesiredPetType) is not { } door) return;
        if (taps == 3) door.SignalDoor();
        else door.Open();
    }

    void HandleDistractorSurprise() => ReactTogether(static figure => figure.Laugh());

    /// <summary>The owner, and a moment later the vet.</summary>
    void ReactTogether(Func<PracticeFigure, bool> react)
    {
        if (Owner is { IsTouchable: true } owner) react(owner);
        After(.2f, () => react(doctor));
    }

    /// <summary>Whoever has fled out of the picture comes back, and so does whoever has been put before the doors.</summary>
    static void KeepInPlace(PracticeFigure figure, Transform target)
    {
        figure.Require<FigureCollisionHandler>().OnFleeComplete += _ => FetchBack(figure, target);
        figure.OnDragEnd += (_, _) => figure.WhenIdle(() =>
        {
            if (figure.IsTouchable && !figure.IsBusy) figure.Do(task => WalkBack(task, target));
        });
    }

    static void FetchBack(PracticeFigure figure, Transform target)
    {
        if (figure.IsTouchable && !Camera.For(figure).IsInView(figure.Transform.Position, 1))
            figure.Do(task => WalkBack(task, target));
    }

    static IEnumerator<Wait> WalkBack(FigureTask task, Transform target)
    {
        yield return task.Seek(target, .2f);
        yield return task.TurnTo(PracticeFigure.Viewer);
    }

    SceneObject Add(string name, Vector3 position) => Object.Scene.Add(name, position);
}
