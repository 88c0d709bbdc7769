namespace Mobbi.RecycleAndGo;

/// <summary>Builds the recycling machine with its eyes, steam and three brick slots.</summary>
sealed class MachineSetup(SubScene scene, MNSceneController controller)
{
    static readonly Vector3 position = new(.45f, 0, 1);

    public RecyclingMachine AddMachine()
    {
        var machineObject = scene.AddToyRoot("Machine", position);
        var body = machineObject.AddPart("Body", MachineModel.Body);
        machineObject.WithBoxCollider(new(8.6f, 7.4f, 3.4f), new(0, 3.7f, 0));
        var machine = machineObject.Add<RecyclingMachine>(recycler =>
        {
            recycler.body = body.Transform;
            recycler.pupils = [AddPupil(-1), AddPupil(1)];
            recycler.steam = [AddSteam(-1), AddSteam(1)];
        });
        controller.attachpointController = machineObject.Add<MNBrickAttachpointController>(slots =>
            slots.attachpoints = [AddSlot(1, -MachineFace.SlotSpacing), AddSlot(2, 0), AddSlot(3, MachineFace.SlotSpacing)]);
        controller.giftRespawn = scene.AddMarker("Gift spawn point", position.Add(y: 1.6f));
        controller.giftFloorPoint = scene.AddMarker("Gift landing point", position with { Z = MachineScene.PeopleZ });
        var hatchPosition = position.Add(y: MachineModel.HatchHeight / 2);
        controller.giftRespawnAttPoint = scene.AddAttachPoint<AttachPoint>("Hatch", hatchPosition, isSeat: false);
        return machine;

        Transform AddPupil(int side)
        {
            Vector3 eye = new(side * MachineFace.EyeOffset, MachineFace.EyesHeight - .08f, -2.02f);
            return body.AddPart("Pupil", MachineFace.Pupil, eye).Transform;
        }

        ParticleSystem AddSteam(int side) =>
            scene.AddBurst(ParticleEffect.Smoke, new(side * 5.25f, 7.5f, .3f), machineObject.Transform, scale: .8f, seconds: 2.2f);

        AttachPoint AddSlot(int number, float x) =>
            machineObject.AddChild($"Slot {number}", new(x, MachineFace.TongueHeight, MachineFace.FrontZ)).Add<AttachPoint>();
    }
}
