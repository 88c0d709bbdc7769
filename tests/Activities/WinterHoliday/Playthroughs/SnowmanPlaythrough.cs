namespace Mobbi.WinterHoliday.Tests;

/// <summary>
/// Automated playthrough of the snowman activity: builds a snowman, throws snowballs until a kid runs away, and clears the base plate.
/// </summary>
sealed class SnowmanPlaythrough() : Playthrough("WinterHoliday/Snowman")
{
    BrickBuilding building = null!;
    SnowbuildingKid kid = null!;

    protected override void Play()
    {
        building = Require<BrickBuilding>();
        kid = Require<SnowmanBuildingSceneController>().snowbuildingKid;
        WaitUntil("the child has shown how it is done", () => building.InvitationToPlayComplete, timeout: 40);
        BuildSnowman();
        DriveKidAway();
        RepeatUntil("all is cleared", () => building.AnchoredKiroBricks.Count == 1, () => UseVacuum(seconds: 2));
        WaitForReward("the snow is fresh again", () => building.LooseBricks.Count == 0);
    }

    void BuildSnowman()
    {
        RepeatUntil("there is room on the base", HasRoomForSnowman, () => UseVacuum(seconds: 3));
        if (building.AnchoredKiroBricks.Count < 2) AddBrick("Large ball menu item");
        AddBrick("Ball with buttons menu item");
        AddBrick("Scarf menu item");
        AddBrick("Face menu item");
        AddBrick("Top hat menu item");
        WaitForReward("a snowman has grown", () => building.AnchoredKiroBricks.Count >= 6);
        Wait(1.5f);
        TakeScreenshot("The snowman");
    }

    /// <summary>Whether there is room for a snowman: the base plate is empty, or holds only a large snowball.</summary>
    bool HasRoomForSnowman()
    {
        // The first brick is the base plate.
        var snowballs = building.AnchoredKiroBricks.Skip(1).ToList();
        bool hasKids = building.AnchoredHumanBricks.Count > 0;
        bool hasOtherBricks = snowballs.Count + building.LooseBricks.Count > 1;
        bool canStartSnowman = snowballs.Count == 0 || snowballs[0].Name.StartsWith("Large");
        return !hasKids && !hasOtherBricks && canStartSnowman;
    }

    void UseVacuum(float seconds)
    {
        if (CanTouch("Vacuum")) Tap("Vacuum");
        Wait(seconds);
    }

    void AddBrick(string menuButton)
    {
        int countBefore = building.AnchoredKiroBricks.Count;
        RepeatUntil($"one more is built from the {menuButton}", () => building.AnchoredKiroBricks.Count > countBefore, () =>
        {
            // The button may have been scrolled out of the menu.
            if (!CanTouch(menuButton)) ScrollMenu();
            float top = GetSnowmanTop();
            Drag(menuButton, onto: Target.Point(() => new(0, top + .15f, 0), "the snowman"), holdSeconds: .5f);
        }, timeout: 40);
    }

    void ScrollMenu() => Flick("Scarf menu item", .5f);

    // Returns the height of the highest peg near the middle of the building.
    float GetSnowmanTop()
    {
        const float MaxPegOffset = .5f;
        return building.AnchoredKiroBricks.SelectMany(static brick => brick.pegs)
            .Where(static peg => MathF.Abs(peg.Position.X) < MaxPegOffset)
            .Max(static peg => peg.Position.Y);
    }

    /// <summary>Makes a kid throw snowballs at another kid, until the other one runs away and comes back.</summary>
    void DriveKidAway()
    {
        var isHit = Watch(() => FindAll<SnowbuildingKid>().Exists(IsReactingToHit));
        RepeatUntil("a snowball hits", isHit, ThrowSnowball);
        TakeScreenshot("Hit");
        // The second child runs away after four hits in quick succession, which can take many attempts.
        RepeatUntil("the other has had enough, and runs away", () => !kid.secondaryKid.IsVisible, ThrowSnowball, timeout: 600);
        WaitUntil("it is back", () => kid.secondaryKid is { IsVisible: true, IsBusy: false });

        static bool IsReactingToHit(SnowbuildingKid kid) => kid.animator.IsInState("Freak") || kid.animator.IsInState("Land");
    }

    void ThrowSnowball()
    {
        BringIntoReach(kid, x: -2.7f);
        BringIntoReach(kid.secondaryKid, x: 2.7f);
        if (!kid.secondaryKid.IsBusy && CanTouch(kid)) Tap(kid);
        Wait(.4f);
    }

    /// <summary>Drags a kid to an x coordinate that is within snowball range of the other kid.</summary>
    void BringIntoReach(SnowbuildingKid thrower, float x)
    {
        if (thrower.IsBusy || MathF.Abs(thrower.Transform.Position.X - x) <= .5f || !CanTouch(thrower)) return;
        Drag(thrower, onto: Target.Point(() => new(x, .9f, thrower.Transform.Position.Z), "the other's reach"));
    }
}
