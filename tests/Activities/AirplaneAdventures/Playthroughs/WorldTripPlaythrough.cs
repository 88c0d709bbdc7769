namespace Mobbi.AirplaneAdventures.Tests;

/// <summary>Automated playthrough of the trip around the world: boards passengers and flies to the next country.</summary>
sealed class WorldTripPlaythrough() : AirplanePlaythrough("WorldTrip")
{
    WW_Controller game = null!;

    WW_Airplane Plane => game.airplane;

    bool HasLanded => Plane.State == WW_Airplane.STATE.landed;

    protected override void Play()
    {
        game = Require<WW_Controller>();
        LandPlane();
        for (int land = 0; land < game.locations.Count; land++)
        {
            if (game.CurrentLocation is Antarctica antarctica) Slide(antarctica);
            else Feed(game.CurrentLocation is China ? game.china_foodbox : game.island_foodbox);
            var bigCharacter = FindCharacter(static character => character is { isOversized: true, Seat: null });
            if (bigCharacter is not null) DragOntoPeg(bigCharacter, PickRandom(Plane.exteriorPegs));
            var home = game.CurrentLocation;
            RepeatUntil("the plane sets out", () => !HasLanded, Board);
            LandPlane();
            WaitForReward("it is greeted in the next land", () => game.CurrentLocation != home);
        }
    }

    void LandPlane() => RepeatUntil("the plane has landed", () => HasLanded, () =>
    {
        if (Plane is not { State: WW_Airplane.STATE.flying, IsThrusting: false }) return;
        Tap(Plane.lid);
        Wait(.7f);
        if (Plane.ThrustCount == 2) TakeScreenshot("A trick");
    });

    WW_Character? FindCharacter(Func<WW_Character, bool> fits) =>
        game.characters.Find(character => character is { IsActiveAndEnabled: true, IsSliding: false, IsEating: false } and not Toucan
            && fits(character) && CanTouch(character));

    static Target Ground(float across) => Target.OnScreen(across, .25f).Named("the ground");

    void Board()
    {
        if (!Plane.IsOpen || Plane.AnySeatsAssigned())
        {
            Tap(Plane.lid);
            Wait(1.3f);
        }
        else if (FindCharacter(static character => !character.isOversized) is { } traveller) DragOntoPeg(traveller, Plane.seatPegs[0]);
    }

    // Opens the plane, or drags a passenger out of it. Called when there are no characters outside to play with.
    void UnloadPlane()
    {
        if (!Plane.HasBeenOpened) Tap(Plane.lid);
        else if (FindCharacter(character => character.Seat is not null) is { } passenger) Drag(passenger, onto: Ground(.4f));
    }

    void Feed(WW_FoodBox box) =>
        RepeatUntil("somebody eats", () => game.characters.Exists(static character => character.IsEating), () => TakeItemFrom(box));

    void TakeItemFrom(WW_FoodBox box)
    {
        var obstacle = FindCharacter(static character => character.Seat is null && character.Transform.Position.X > 3.2f);
        if (obstacle is not null) Drag(obstacle, onto: Ground(.5f));
        if (!box.IsOpen || box.itemRef.Children.Count == 0)
        {
            if (CanTouch(box.lidTransform)) Tap(box.lidTransform);
            Wait(1.1f);
            return;
        }
        var item = box.itemRef.GetInChildren<WW_Item>()!;
        if (!CanTouch(item)) Tap(box.lidTransform);
        else if (item.isEdible) ServeAnybody(item);
        else LoadOrThrowAway(item);
    }

    void LoadOrThrowAway(WW_Item item)
    {
        var peg = (item.connectsToStud ? Plane.exteriorPegs : Plane.luggagePegs)[0];
        if (peg.AttachedItem is null && PickRandom(true, false)) DragOntoPeg(item, peg);
        else ThrowAway(item);
    }

    void ThrowAway(WW_Item item) => DragAlong(item, [Target.OnScreen(.8f, .9f), Target.OnScreen(.99f, .95f)], secondsPerTarget: .15f);

    // Serves food to a character with free hands. If there is none, frees the hands of a character or unloads the plane.
    void ServeAnybody(WW_Item food)
    {
        if (FindCharacter(static character => character.Seat is null && character.HeldItem is null) is { } guest) Serve(food, guest);
        else if (FindCharacter(static character => character.HeldItem is not null)?.HeldItem is { } held && CanTouch(held)) ThrowAway(held);
        else UnloadPlane();
    }

    void Serve(WW_Item food, WW_Character guest)
    {
        // A character at the edge of the screen must be moved into view first.
        if (!CanSee(guest.SnapRefTransform.Position))
        {
            Drag(guest, onto: Ground(.4f));
            return;
        }
        Drag(food, onto: Target.Beside(guest.SnapRefTransform, 0, .2f).Named(guest.Object.Name));
        Wait(.9f);
        TakeScreenshot("Feeding");
    }

    void Slide(Antarctica antarctica)
    {
        var hasSlid = Watch(() => game.characters.Exists(static character => character.IsSliding));
        RepeatUntil("somebody slides", hasSlid, () => StartSlide(antarctica));
        Wait(.55f);
        TakeScreenshot("Down the slide");
        if (FindCharacter(antarctica.IsCharacterOnIce) is { } skater) Tap(skater);
    }

    void StartSlide(Antarctica antarctica)
    {
        var ready = antarctica.slides.Find(slide => slide.Occupant is { } character && CanTouch(character));
        var free = antarctica.slides.Find(static slide => slide.startPeg.AttachedItem is null);
        if (ready is not null) Tap(ready.Occupant!);
        else if (free is null)
        {
            var occupant = (Component)antarctica.slides[0].startPeg.AttachedItem!;
            Drag(occupant, onto: Target.OnScreen(.5f, .9f).Named("the air over the ice"));
        }
        else if (FindCharacter(static character => character.Seat is null) is { } rider) DragOntoPeg(rider, free.startPeg);
        else UnloadPlane();
    }
}
