using Mobbi.AttachPoints;

namespace Toybox.Playthroughs;

/// <summary>Simulated drag of an object to a place, as imprecise as that of a small child.</summary>
sealed class Drop
{
    const float MaxDragSeconds = 2;

    // Time for which the object is held at the place before its release, in seconds.
    const float HoldSeconds = .3f;

    // Time within which a released object must arrive, in seconds.
    const float ArrivalSeconds = 1;

    // Maximum distance of the finger from its goal at which the object counts as held at the place, in fingertips.
    const float Tolerance = .25f;

    // Multiplier for the offset of imprecise drags. They are more precise than in playthroughs, which repeat a step until it succeeds.
    const float SlipFactor = .6f;

    readonly TrialRun run;
    readonly DropPair pair;
    readonly DropAim aim;
    readonly Component? initialPlace;
    readonly Vector2 initialCentre;
    readonly Finger finger;
    readonly Vector2 slip;

    // Distance from the finger to the part of the object with which the player aims, in pixels.
    Vector2 grip;

    bool hasArrived;
    double releaseTime;

    /// <summary>Presses a finger on the object.</summary>
    public Drop(TrialRun run, DropPair pair, DropAim aim)
    {
        this.run = run;
        this.pair = pair;
        this.aim = aim;
        initialPlace = pair.CurrentPlace;
        initialCentre = GetArea().Centre;
        finger = run.PressAt(run.Random.GetItems(pair.FindGrips(), 1)[0]);
        slip = run.TouchJitter.ChooseDropOffset() * SlipFactor;
        grip = MeasureGrip();
    }

    /// <summary>Drags the object to the place and releases it.</summary>
    /// <returns>Whether it has arrived there or at a neighbouring place. Null if it could not be dragged there, for example because the
    /// place has moved away.</returns>
    public bool? Perform()
    {
        bool isAtPlace = MoveToPlace();
        UpdateArrival();
        ListenForArrival();
        finger.Lift();
        releaseTime = Time.UnscaledNow;
        for (int frame = TrialRun.FramesIn(ArrivalSeconds); frame > 0 && !hasArrived; frame--)
        {
            run.Step();
            UpdateArrival();
        }
        if (hasArrived) return true;
        DragAside();
        return isAtPlace ? false : null;
    }

    /// <summary>Returns a description of the drag, with the positions of the finger in pixels and the time of the release.</summary>
    public override string ToString()
    {
        string aimedPart = aim switch
        {
            DropAim.Finger => "the finger",
            DropAim.Middle => "its middle",
            _ => "its lower edge",
        };
        return $"{pair}, aimed with {aimedPart}, from {finger.Trail[0]:F0} to {finger.Pixel:F0}, released at {releaseTime:F1} s";
    }

    // Returns whether the finger then holds the object at the place, and the place still accepts the object.
    bool MoveToPlace()
    {
        int heldFrames = 0;
        for (int frame = TrialRun.FramesIn(MaxDragSeconds); frame > 0 && heldFrames < TrialRun.FramesIn(HoldSeconds); frame--)
        {
            if (!pair.IsAlive || ScreenAreas.ToPixel(pair.Place.Transform.Position) is not { } target) return false;
            UpdateGrip();
            var goal = target + slip - grip;
            finger.StepToward(goal);
            if (Vector2.Distance(finger.Pixel, goal) < Tolerance * Pointers.FingertipPixels) heldFrames++;
        }
        return heldFrames > 0 && HasFollowedFinger() && pair.IsAccepted;
    }

    // Figures do not follow the finger while they eat, drink or play the guitar, for example.
    bool HasFollowedFinger()
    {
        bool isDragged = Pointers.Fingers.Any(pointer => pointer.Dragged == pair.Item.Object);
        return isDragged && Vector2.Distance(GetArea().Centre, initialCentre) > Pointers.FingertipPixels;
    }

    // Drags an object that has missed its place towards the middle of the screen, from where it can be dragged to the place again.
    void DragAside()
    {
        const float Distance = .4f;
        run.TryDrag(pair.Item, x: finger.Pixel.X < Screen.Width / 2 ? Distance : -Distance);
    }

    // Does nothing while the object has snapped to a place, where it does not follow the finger.
    void UpdateGrip()
    {
        // Fraction of the difference that is corrected per frame. A faster correction would make figures swing.
        const float Correction = .15f;
        if (aim != DropAim.Finger && pair.CurrentPlace is null) grip = Vector2.Lerp(grip, MeasureGrip(), Correction);
    }

    Vector2 MeasureGrip()
    {
        // Minimum distance between the finger and the edge of the object, as a fraction of its size.
        const float Margin = .1f;
        if (aim == DropAim.Finger) return default;
        var area = GetArea();
        // The finger stays on the object, even if the floor stops the object.
        var held = Vector2.Clamp(finger.Pixel, area.Min + Margin * area.Size, area.Max - Margin * area.Size);
        return (aim == DropAim.Middle ? area.Centre : area.Centre with { Y = area.Min.Y }) - held;
    }

    UiArea GetArea() => ScreenAreas.GetArea(pair.Item.Object) ?? default;

    // An object that has disappeared has arrived too, for example because it was eaten.
    void UpdateArrival() => hasArrived |= !pair.Item.IsAlive() || !pair.Item.IsActiveAndEnabled
        || pair.CurrentPlace is { } place && place != initialPlace;

    // The place may pass the object on in the same frame, like a conveyor belt.
    void ListenForArrival()
    {
        if (pair.Place is AttachPoint point) point.OnItemAttached += (_, _) => hasArrived = true;
        if (pair.Place is BaseSnapPeg peg) peg.OnItemAssign += _ => hasArrived = true;
    }
}
