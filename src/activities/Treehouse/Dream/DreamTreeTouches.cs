namespace Mobbi.Treehouse;

/// <summary>Connects taps on a dream tree's doors, ladders and baskets to the dreaming kid's climb.</summary>
sealed class DreamTreeTouches(DRTRSceneController game, DRTR_Tree tree)
{
    DreamClimb Climb => game.climb;

    public void Subscribe()
    {
        SubscribeToUmbrellaDoor();
        foreach (var floor in tree.treeBlocks) SubscribeTo(floor);
    }

    void SubscribeToUmbrellaDoor()
    {
        // The umbrella's door reacts to any kind of touch, and not only to taps.
        AddTouchHandler(tree.umbrellaDoor, static _ => true, () =>
        {
            if (!tree.umbrellaDoor.IsOpen && Climb.Floor == tree.Top) OpenUmbrellaDoor();
        });
        AddTapHandler(tree.umbrellaDoor, () =>
        {
            if (Climb.Floor != tree.Top) tree.umbrellaDoor.PlayKnock();
        });
    }

    /// <summary>Adds a touch handler to a door or window. It is only called while the player controls the dreaming kid.</summary>
    /// <param name="isAccepted">Filter for the types of touch to handle.</param>
    void AddTouchHandler(Flap flap, Predicate<MobbiTouchInputType> isAccepted, Action handler) =>
        flap.Require<MobbiTouchInput>().OnTouchOrLenientTap += (_, _, type) =>
        {
            if (!game.playTreehouse || !isAccepted(type)) return;
            game.ResetTimeout();
            handler();
        };

    void OpenUmbrellaDoor()
    {
        var umbrella = tree.umbrella.Transform;
        Sound.PlayIfIdle(SFX.th_door_teleportation, umbrella);
        Sound.PlayIfIdle(SFX.default_mobbi_door_open, umbrella);
        tree.BringOutTheUmbrella(() => Sound.PlayIfIdle(SFX.th_umbrella_magic_sparkles, umbrella));
    }

    /// <summary>Adds a tap handler to a door or window. It is only called while the player controls the dreaming kid.</summary>
    void AddTapHandler(Flap flap, Action handler) => AddTouchHandler(flap, static type => type == MobbiTouchInputType.Tap, handler);

    void SubscribeTo(TreeBlock floor)
    {
        foreach (var portal in floor.portals) AddTapHandler(portal.window, () => Climb.HandleWindowTap(portal));
        foreach (var ladder in floor.ladders) ladder.OnHandleTouch += HandleLadderTouch;
        foreach (var winch in floor.winches)
        {
            winch.IsDraggable = false;
            winch.OnTap += _ => Climb.HandleWinchTap(winch);
        }
        if (floor.purpleWindow is { } window) AddTapHandler(window, () => Climb.HandlePurpleWindowTap(floor));
    }

    void HandleLadderTouch(Ladder ladder)
    {
        game.ResetTimeout();
        Climb.HandleLadderTouch(ladder);
    }
}
