namespace Mobbi.RacingCars;

/// <summary>Spectators at the award ceremony, who walk in, stroll around and celebrate.</summary>
sealed class Spectators(SceneController_TRPY ceremony)
{
    BrickHead[] Heads => ceremony.brickHeads;

    public void Subscribe()
    {
        foreach (var head in Heads)
        {
            head.OnTap += HandleTap;
            head.OnDragUpdate += HandleDrag;
        }
    }

    public void Unsubscribe()
    {
        foreach (var head in Heads)
        {
            head.OnTap -= HandleTap;
            head.OnDragUpdate -= HandleDrag;
        }
    }

    /// <summary>
    /// Places each spectator just off-screen, on the nearer side of the view. Whoever stands in front of the podium enters from the front,
    /// because the photo camera and the cars are in the way on the right.
    /// </summary>
    public void PlaceOffScreen()
    {
        var camera = Camera.GetCameraOf(ceremony);
        foreach (var head in Heads) head.Transform.Position = GetEntryPoint(head.walkTarget, camera);
    }

    static Vector3 GetEntryPoint(Vector3 target, Camera camera)
    {
        const float PodiumFront = -2;
        if (target.Z < PodiumFront) return target with { Z = GetFrontEdge(camera) };
        return target.X < 0 ? camera.GetLeftEdge(target, distance: 1) : camera.GetRightEdge(target, distance: 1);
    }

    /// <summary>Returns the z coordinate in front of which spectators are hidden below the lower edge of the screen.</summary>
    static float GetFrontEdge(Camera camera)
    {
        const float HeadHeight = 1.4f;
        var lowerEdge = camera.RayThrough(new(Screen.Width / 2, 0));
        return GeometryClasses.GetPlaneAndRayIntersectionPoint(new Plane(Vector3.UnitY, -HeadHeight), lowerEdge).Z;
    }

    /// <summary>Ends all motion immediately. Call this while the player cannot see the spectators.</summary>
    public void StandStill()
    {
        foreach (var head in Heads) head.ResetCube();
    }

    public void WalkIn()
    {
        foreach (var head in Heads)
        {
            head.SetOrigin(head.walkTarget, default);
            head.WalkWhileJumping(head.walkTarget, () => head.Dance(loop: 1));
        }
    }

    /// <summary>Makes all idle spectators take a stroll.</summary>
    public void Stroll()
    {
        foreach (var head in Heads)
        {
            if (head.IsDragging || head.IsDancing || head.IsAttached) continue;
            SpectatorWalk.Start(head);
        }
    }

    public void Scream()
    {
        foreach (var head in Heads) head.face.Scream();
    }

    /// <summary>Makes the spectators cheer for a car on the podium. Returns false if some of them are still walking.</summary>
    public bool TryCheer() => TryCelebrate(JumpOrBob);

    /// <summary>Makes the spectators dance for the winner. Returns false if some of them are still walking.</summary>
    public bool TryDance() => TryCelebrate(JumpOrDance);

    // Makes the spectators celebrate one after the other, except for the ones that the player holds. They only celebrate together: returns
    // false at the first spectator who is still walking in.
    bool TryCelebrate(Action<BrickHead> celebrate)
    {
        // During the disco, they are already dancing, and go on until the radio is off.
        if (ceremony.radio.IsPlaying) return true;
        foreach (var head in Heads.Where(static head => !head.IsDragging))
        {
            if (head.IsWalking) return false;
            head.Settle(() => celebrate(head));
        }
        return true;
    }

    static void JumpOrBob(BrickHead head)
    {
        float height = GameRandom.Range(.2f, 1);
        float seconds = GameRandom.Range(.3f, .6f);
        float pause = GameRandom.Range(.1f, .5f);
        if (head.IsAttached) head.Jump(loops: 1, height, seconds);
        else if (GameRandom.NextValue < .5f) head.TurnAndBob(loops: 2, height, seconds, pause);
        else head.BobUpAndDown(loops: 2, height, seconds, pause);
    }

    static void JumpOrDance(BrickHead head)
    {
        if (head.IsAttached) head.Jump(loops: 1);
        else head.Dance(loop: 2);
    }

    void HandleTap(ITouchable touchable)
    {
        ceremony.ResetTimeout();
        if (touchable is BrickHead head) head.Jump(loops: 1);
    }

    void HandleDrag(ITouchable touchable, PointerEvent pointer) => ceremony.ResetTimeout();
}
