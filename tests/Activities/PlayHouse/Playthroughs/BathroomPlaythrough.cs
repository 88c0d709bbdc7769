namespace Mobbi.PlayHouse.Tests;

/// <summary>
/// Automated playthrough of the bathroom: uses the toilet, washes hands in five steps, takes a bath, and dries off on the rug.
/// </summary>
sealed class BathroomPlaythrough() : HousePlaythrough("Bathroom")
{
    static readonly Vector3 aside = new(-.5f, 0, -1.25f);

    BathroomController room = null!;

    BathroomCharacter Kid => room.kid;

    HandwashingController Game => room.spots.Sink.handwashingActivity;

    Target Basin => Target.Point(() => Game.towel.handsCenterPoint.Position, "the basin");

    protected override void Play()
    {
        room = Require<BathroomController>();
        // Whether the child takes a bath before using the toilet.
        bool bathesFirst = PickRandom(true, false);
        if (bathesFirst) Bathe();
        UseToilet();
        OpenHandWashing();
        WashHands();
        if (!bathesFirst) Bathe();
    }

    void UseToilet()
    {
        RepeatUntil("the kid is on the toilet", () => Kid.State == BathroomCharacterState.OnToilet,
            () => SendOrCarryKidTo(room.spots.Toilet));
        Wait(1.2f);
        TakeScreenshot("The camera looks away");
        WaitUntil("the kid is off the toilet", IsOffToilet);

        bool IsOffToilet() => Kid.State == BathroomCharacterState.AtSink
            || Kid.State == BathroomCharacterState.Idle && !Kid.Motions.IsMoving;
    }

    void OpenHandWashing()
    {
        Wait(1);
        RepeatUntil("the game is open", () => Game.IsOpen, () =>
        {
            if (room.spots.Sink.IsOccupied) Tap(room.spots.Sink.User!);
            else SendOrCarryKidTo(room.spots.Sink);
        });
    }

    /// <summary>
    /// Sends the kid to a spot in the bathroom with a tap, or carries him there. If another character occupies the spot, carries them aside
    /// instead.
    /// </summary>
    void SendOrCarryKidTo(BathroomSpot spot)
    {
        if (TryFinishHandWashing()) return;
        var visitor = spot.User;
        if (CanSendKidTo(spot) && PickRandom(true, false)) SendKidTo(spot);
        else if (visitor is null || visitor == Kid) Carry(Kid, spot.OccupyPeg.Transform.Position);
        else if (CanTouch(visitor)) Carry(visitor, aside);
    }

    // Whether a tap on the spot or on the kid makes him go there.
    bool CanSendKidTo(BathroomSpot spot)
    {
        bool isNear = Kid.State == BathroomCharacterState.Idle && !spot.IsOccupied && spot.WithinProximity(Kid.Transform);
        return isNear && (CanTouch(spot) || CanTouch(Kid));
    }

    void SendKidTo(BathroomSpot spot)
    {
        WaitUntil("he has said what he wants", () => !Kid.isPerformingInteraction);
        Tap(CanTouch(spot) ? spot : Kid);
        Wait(1);
    }

    // Plays the hand washing game if it is open. Returns whether it was open. The game also opens when a parent reaches the sink.
    bool TryFinishHandWashing()
    {
        if (!Game.IsOpen) return false;
        WashHands();
        return true;
    }

    void Bathe()
    {
        RepeatUntil("the kid is in the tub", () => Kid.State == BathroomCharacterState.InBath,
            () => SendOrCarryKidTo(room.spots.Bathtub));
        TryFinishHandWashing();
        Tap(Require<BathroomCabinet>());
        Wait(1.2f);
        TryFinishHandWashing();
        Tap(Kid);
        TakeScreenshot("Bath time");
        DryOff();
    }

    void DryOff()
    {
        var hasDriedOff = Watch(() => Kid.State == BathroomCharacterState.Drying);
        RepeatUntil("the kid shakes himself dry", hasDriedOff, () =>
        {
            if (TryFinishHandWashing() || Kid.Motions.IsMoving) return;
            if (room.spots.Rug.User is { } other && other != Kid) Carry(other, aside);
            else if (Kid.State == BathroomCharacterState.InBath) Carry(Kid, new(3.4f, 0, -1.25f));
            else SendOrCarryKidTo(room.spots.Bathtub);
        });
        Wait(1.7f);
        WaitForReward("he is dry", hasDriedOff);
    }

    void WashHands()
    {
        var hands = Require<DraggingHands>();
        var starred = Watch(() => Game.starGroup.IsActiveInHierarchy);
        RepeatUntil("the hands are dry", () => Game.towel.IsDry || !Game.IsOpen, () => TakeNextWashingStep(hands));
        WaitForReward("a star for clean hands", () => starred() || !Game.IsOpen);
        WaitUntil("the game has closed", () => !Game.IsOpen);
    }

    void TakeNextWashingStep(DraggingHands hands)
    {
        if (Game.InteractionBubbles)
        {
            Rub(hands, over: Basin, seconds: 3);
            if (Game.bubbleSpawner.WashingTime < 4) TakeScreenshot("Rubbing while the song plays");
        }
        else if (Game.towel.Object.IsActiveInHierarchy) Drag(Game.towel, Basin, holdSeconds: .6f);
        else TapRequestedObject();
    }

    // Taps the object that the hand washing game requests: the water tap or the soap.
    void TapRequestedObject()
    {
        const int RubbingStep = 2;
        var target = Game.panel.steps[Game.CurrentState].Interaction;
        bool canTap = Game.InteractionWaiting && target.Object.IsActive && target.ReceivesTouches;
        if (!canTap || Game.CurrentState == RubbingStep) return;
        Tap(target);
        Wait(1.3f);
        TakeScreenshot(Game.InteractionSoap ? "Soap" : "Water");
    }
}
