namespace Mobbi.ConstructionSite;

/// <summary>Builds the digger: body, driver, jointed arm and claw.</summary>
static class DiggerParts
{
    /// <summary>Adds the digger next to the hole, within reach of the truck.</summary>
    public static DiggerArm AddDigger(this SubScene scene, Vector3 position, Vector3 hole, Vector3 truck)
    {
        var machine = scene.Add("Digger", position, new(0, 210, 0));
        machine.AddPart("Tracks", MachineModels.Tracks, angles: new(0, 25, 0));
        var body = machine.AddPart("Digger body", DiggerModels.House, new(0, MachineModels.TurntableHeight, 0))
            .WithBoxCollider(new(2, 2.7f, 2.1f), new(0, .75f, -.1f));
        var rig = AddRig(body);
        var arm = body.Add<DiggerArm>();
        arm.rig = rig;
        using (scene.WithParent(body.Transform))
            arm.diggerDriver = scene.AddRoundPerson<DiggerDriver>(Characters.Builder, MachineModels.Seat, yaw: 0);
        arm.diggerDriver.Object.DisableColliders();
        arm.claw = scene.AddClaw(arm, truck);
        arm.steering = scene.AddSteering(arm, hole);
        return arm;
    }

    static DiggerRig AddRig(SceneObject body)
    {
        var rig = body.Add<DiggerRig>();
        rig.armPivot = body.AddChild("Arm pivot", new(.55f, .8f, .55f)).Transform;
        body.AddPart("Arm foot", DiggerModels.Foot, new(.55f, .2f, .55f));
        rig.arm1 = AddJoint(rig.armPivot, "Arm", DiggerModels.Arm1, distance: 0, DiggerModels.Arm1Length);
        rig.arm2 = AddJoint(rig.arm1, "Forearm", DiggerModels.Arm2, distance: DiggerModels.Arm1Length, DiggerModels.Arm2Length);
        rig.claw = AddJoint(rig.arm2, "Claw", DiggerModels.Claw, distance: DiggerModels.Arm2Length, length: .9f);
        return rig;

        static Transform AddJoint(Transform parent, string name, Model model, float distance, float length) =>
            parent.Object.AddPart(name, model, new(0, 0, distance)).WithBoxCollider(new(.8f, .8f, length), new(0, 0, length / 2)).Transform;
    }

    static DiggerClaw AddClaw(this SubScene scene, DiggerArm arm, Vector3 truck)
    {
        var clawJoint = arm.rig.claw.Object;
        var claw = arm.Add<DiggerClaw>();
        claw.arm = arm;
        claw.boulderClawPoint = clawJoint.AddChild("Grip", new(0, -.18f, .42f)).Transform;
        claw.dirt = SubScene.MakeTemplate(clawJoint.AddPart("Dirt", QuarryModels.Dirt, new(0, -.05f, .42f)));
        claw.truckBack = scene.AddMarker("Claw release point", truck + new Vector3(-.75f, 2.2f, 0));
        claw.truckBackPoints = [AddBoulderPosition(.05f), AddBoulderPosition(-1.4f), AddBoulderPosition(-.68f)];
        return claw;

        Transform AddBoulderPosition(float x) => scene.AddMarker("Boulder position", truck + new Vector3(x, 1.6f, 0));
    }

    static DiggerSteering AddSteering(this SubScene scene, DiggerArm arm, Vector3 hole)
    {
        var steering = arm.Add<DiggerSteering>();
        steering.arm = arm;
        steering.diggableBlock = scene.Add<DiggableBlock>(hole.Add(y: .3f));
        steering.armPivotHoleEdgePoint = scene.AddMarker("Solid ground", hole.Add(x: 1));
        return steering;
    }
}
