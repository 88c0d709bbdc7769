namespace Mobbi.PlayHouse.Tests;

/// <summary>
/// Automated playthrough of the playroom: uses the slide, the rocking horse, the guitar, the couch, the balloons and the disco ball.
/// </summary>
sealed class PlayroomPlaythrough() : HousePlaythrough("Playroom")
{
    /// <summary>X coordinate on the left to which kids are dragged to clear the way, in units.</summary>
    const float AsideX = -3.4f;

    PlayroomController room = null!;

    protected override void Play()
    {
        room = Require<PlayroomController>();
        RepeatUntil("the radio is off", () => !room.radio.IsRadioOn, () => Tap(room.radio));
        RepeatUntil("the guitar is in its place", () => !room.playroomGuitar.IsSnapped,
            () => Drag(room.playroomGuitar, Target.OnScreen(.5f, .85f)));
        var athlete = room.KidsInScene[1];
        var friend = room.KidsInScene[0];
        Slide(athlete, friend);
        Rock(athlete);
        Strum(athlete);
        Bounce(friend);
        TakeBalloon();
        StartDisco();
    }

    void TakeBalloon()
    {
        var floated = Watch(() => room.balloonDrawer.BalloonCount > 0);
        RepeatUntil("a balloon floats", floated, () => Tap(room.balloonDrawer));
    }

    void StartDisco()
    {
        // A balloon may drift in front of the radio.
        RepeatUntil("the radio plays", () => room.radio.IsRadioOn, () => Tap(room.radio));
        Wait(1.5f);
        WaitForReward("they dance under the disco ball",
            () => room.radio.discoBall.IsRevealed && room.KidsInScene.Any(kid => kid.IsDancing));
    }

    /// <summary>Drags a kid off a peg. Does nothing if the peg is free.</summary>
    void Vacate(BaseSnapPeg peg)
    {
        if (peg.AttachedItem is PlayroomKid sitter) Carry(sitter, new(PickRandom(AsideX, -2.8f, -.4f), 0, sitter.dragZ));
    }

    /// <summary>Drags a kid onto a peg. If another kid occupies the peg, drags that one off instead.</summary>
    void CarryOnto(BaseSnapPeg peg, PlayroomKid kid)
    {
        if (peg.AttachedItem is PlayroomKid) Vacate(peg);
        else Carry(kid, peg.Transform.Position);
    }

    void Slide(PlayroomKid slidingKid, PlayroomKid friend)
    {
        // A child may still be on the slide because of earlier touches.
        WaitUntil("nobody slides or flies", () => !room.KidsInScene.Any(kid => kid.Sliding.IsSliding || kid.Sliding.IsBooping));
        var beforeSteps = new Vector3(2.7f, 0, slidingKid.dragZ);
        var bumped = Watch(() => room.KidsInScene.Any(kid => kid.Sliding.IsBooping));
        RepeatUntil("somebody is bumped off the slide", bumped, TakeNextStep);
        Wait(.3f);
        TakeScreenshot("Bump!");
        WaitForReward("the slider sits at the foot", () => slidingKid.Seat == room.slideEndSnapPeg);

        void TakeNextStep()
        {
            if (slidingKid.Sliding.IsJumping || slidingKid.Sliding.IsSliding) return;
            ClearSlide();
            if (friend.Seat != room.slideEndSnapPeg) CarryOnto(room.slideEndSnapPeg, friend);
            else if (room.slideStepPegs.Contains(slidingKid.Seat) || IsAtSteps()) Tap(slidingKid);
            // A child at this position would make the child on the slide step aside, too far from the steps.
            else if (FindAll<PlayroomKid>().Find(IsInTheWay) is { } other) Carry(other, new(AsideX, 0, other.dragZ));
            else Carry(slidingKid, beforeSteps);
        }

        void ClearSlide()
        {
            foreach (var peg in room.slideStepPegs)
                if (peg != slidingKid.Seat) Vacate(peg);
            if (room.boopPoints.All(point => !point.IsAvailable)) Carry(room.boopPoints[0].AttachedAnimal!, new(AsideX, 0, friend.dragZ));
        }

        bool IsAtSteps() => Vector3.Distance(slidingKid.Transform.Position, room.bottomStepsPoint.Position) < 1.1f;

        bool IsInTheWay(PlayroomKid kid) => kid != slidingKid && Vector3.Distance(kid.Transform.Position, beforeSteps) < 1;
    }

    void Rock(PlayroomKid rider)
    {
        var horse = room.playroomRockingHorse;
        var flipped = Watch(() => rider.Riding.IsBackflipping);
        RepeatUntil("a kid is in the saddle", () => rider.IsOnHorse, () => CarryOnto(horse.saddle, rider));
        TakeScreenshot("In the saddle");
        RepeatUntil("the rider flips off", flipped, () =>
        {
            if (!horse.IsRocking) Tap(rider);
        });
        Wait(.45f);
        TakeScreenshot("A backflip");
        WaitForReward("he has landed", () => !rider.Riding.IsBackflipping && rider.Seat is null);
    }

    void Strum(PlayroomKid player)
    {
        var guitar = room.playroomGuitar;
        RepeatUntil("a kid holds the guitar", () => guitar.IsSnapped, () =>
        {
            Drag(guitar, Target.Point(() => player.GuitarPoint.Position.Add(y: .25f), "his hands"), holdSeconds: .5f);
            Wait(.8f);
        });
        Tap(guitar);
        RepeatUntil("the guitar plays", () => guitar.IsPlaying, () => Tap(guitar));
        WaitForReward("he plays a tune", () => guitar.IsPlaying);
    }

    void Bounce(PlayroomKid kid)
    {
        RepeatUntil("a kid bounces on the couch", () => kid.Bouncing.IsBouncing, () =>
        {
            if (kid.IsOnCouch) Tap(kid);
            else Carry(kid, FindPlaceOnCouch(kid).Transform.Position);
        });
        Wait(.3f);
        TakeScreenshot("Tricks on the couch");
    }

    SnapMarker FindPlaceOnCouch(PlayroomKid kid) =>
        room.bounceCheckMarkers.LastOrDefault(marker => marker.IsAvailableFor(kid)) ?? room.bounceCheckMarkers[0];
}
