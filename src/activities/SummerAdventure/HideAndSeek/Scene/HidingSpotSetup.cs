namespace Mobbi.SummerAdventure;

/// <summary>Adds hiding spots behind bushes and rocks.</summary>
static class HidingSpotSetup
{
    /// <summary>Distance between a hidden animal and its bush or rock, in units. Leaves room for long snouts.</summary>
    const float CoverDistance = 1.4f;

    /// <summary>Adds a hiding spot behind a bush or rock.</summary>
    /// <param name="model">Model of the bush or rock.</param>
    public static WO_HidingSpot AddHidingSpot(this SubScene scene, Cover cover, Model model)
    {
        // The animal is turned slightly towards the middle of the clearing. A tail directly behind its head would look like a hat.
        float yaw = SubScene.FacingCamera + (cover.X < -1 ? -22 : 22);
        var spot = scene.AddAttachPoint<WO_HidingSpot>("Hiding place", new(cover.X, 0, cover.Z), yaw, isSeat: false);
        spot.blind = scene.AddBlind(cover, model);
        // An animal in the back row jumps closer to the camera when it is found.
        bool isInBackRow = cover.Z > 2;
        if (isInBackRow) spot.jumpSpot = scene.AddMarker("Jump-out target", new(cover.X, 0, cover.Z - 1.1f), yaw);
        return spot;
    }

    static WO_Blind AddBlind(this SubScene scene, Cover cover, Model model)
    {
        var root = scene.Add(cover.IsRock ? "Rock" : "Bush", new(cover.X, 0, cover.Z - CoverDistance), default, scale: 1.5f);
        root.Transform.Sizing = Sizing.Toy;
        var visual = root.AddChild("Look");
        visual.AddRenderer(model);
        var spray = cover.IsRock ? ParticleEffect.Dust : BurstEffects.Leaves;
        var blind = root.Add<WO_Blind>(blind =>
        {
            blind.blind = visual;
            blind.type = cover.IsRock ? WO_Blind.BlindType.Rock : WO_Blind.BlindType.Bush;
            blind.particles = scene.AddBurst(spray, new(0, .8f, 0), root.Transform, seconds: .3f);
        });
        visual.IsActive = false;
        return blind;
    }
}
