namespace Mobbi.ConstructionSite;

/// <summary>Builds the crane that lifts the bricks of a house: tracks, cabin with driver, boom and hook.</summary>
static class BuildingCraneParts
{
    const float Size = 1.4f;

    /// <summary>Adds the crane to the right of the building plot.</summary>
    public static BuildItCrane AddCrane(this SubScene scene, Vector3 position)
    {
        var crane = scene.Add<BuildItCrane>(position, name: "Crane");
        crane.Object.AddPart("Tracks", MachineModels.Tracks, angles: new(0, 260, 0)).Transform.LocalScale = new(Size);
        var cabin = scene.AddCraneCabin(crane);
        AddCraneBoom(crane, cabin);
        AddCraneHook(crane);
        crane.screeenMaxLeft = scene.AddMarker("Left limit", new(-3.5f, 0, 0));
        crane.screeenMaxRight = scene.AddMarker("Right limit", new(1.9f, 0, 0));
        var rope = scene.Add<CraneRope>();
        rope.stringStart = crane.stringEnd;
        rope.hookTop = crane.hook;
        return crane;
    }

    static void AddCraneBoom(BuildItCrane crane, SceneObject cabin)
    {
        const float Length = BuildModels.BoomLength;
        var boom = cabin.AddPart("Boom", BuildModels.Boom, new(0, .75f, 0))
            .WithBoxCollider(new(1, 1, Length), new(0, 0, Length / 2), isTrigger: true);
        crane.armPivot = boom.Transform;
        crane.stringEnd = boom.AddChild("Pulley", new(0, 0, Length)).Transform;
    }

    static void AddCraneHook(BuildItCrane crane)
    {
        var hook = crane.Object.AddPart("Hook", BuildModels.Hook).WithBoxCollider(new(1.2f, 1.2f, .6f), new(0, -.45f, 0), isTrigger: true);
        crane.hook = hook.Transform;
        crane.hookBase = hook.AddChild("Hook base", new(0, -BuildItCrane.HookOffset, 0)).Transform;
    }

    static SceneObject AddCraneCabin(this SubScene scene, BuildItCrane crane)
    {
        var cabin = crane.Object.AddChild("Cabin", new(0, MachineModels.TurntableHeight * Size, 0), new(0, 262, 0));
        crane.armBasePivot = cabin.WithBoxCollider(new(2.6f, 3.4f, 2.8f), new(-.5f, 1, 0), isTrigger: true).Transform;
        cabin.Add<RotationSound>().cabinPivotAudioSource = cabin.AddSoundLoop(SiteSounds.Book["winch_loop"]);
        // The boom is centred on the rotation axis, so that the hook hangs exactly in the direction that the cabin faces.
        var house = cabin.AddPart("House", BuildModels.House, new(-.76f, 0, -.34f));
        house.Transform.LocalScale = new(Size);
        using (scene.WithParent(house.Transform))
            crane.buildItCraneDriver = scene.AddRoundPerson<BuildItCraneDriver>(Characters.Worker, MachineModels.Seat, yaw: 0);
        crane.buildItCraneDriver.Object.DisableColliders();
        return cabin;
    }
}
