using static Mobbi.FireRescue.StationModels;

namespace Mobbi.FireRescue;

/// <summary>
/// Fire station sub-scene at night, with the front of the building open to the camera. The fire brigade sleeps on the upper floor, and the
/// fire truck is parked below.
/// </summary>
sealed class WakeUpScene : SubScene
{
    WakeUpSceneController firehouse = null!;

    public override float ToyScale => .63f;

    protected override void Build()
    {
        ViewSettings.cameraRef.LocalPosition = new(0, 4.6f, -13);
        ViewSettings.gyroPivotRef.LocalPosition = new(0, 3.31f, 5);
        ViewSettings.fourToThreeScreenCamOffset = 4.6f;
        LightingZone.Lighting = LightingPresets.Night.Mix(LightingPresets.RoomByLamp, .5f) with { Stars = 1 };
        firehouse = AddController<WakeUpSceneController>();
        ViewSettings.musicLoop = FireRescueSounds.Book.GetClip("mus_nightwatch_loop");
        firehouse.calmMusic = ViewSettings.musicLoop;
        firehouse.mayhemMusic = FireRescueSounds.Book.GetClip("mus_scramble_loop");
        ViewSettings.ambientLoop = FireRescueSounds.Book.GetClip("ambience_night_loop");
        this.AddTown();
        this.AddFloor();
        this.AddBackWalls();
        this.AddSideWalls();
        this.AddLamps();
        firehouse.slide = this.AddSlide();
        firehouse.slideAttachPoint = this.AddSlideTop(firehouse.slide);
        AddDoor();
        new FireTruckParts(this, firehouse).Build();
        AddBell();
        new FireBrigade(this, firehouse).Build();
        new PizzaDelivery(this, firehouse).Build();
        this.AddMotorcycle(firehouse);
    }

    void AddDoor()
    {
        var wall = Add("Doorway", new(LeftWallX, 0, BackWallZ), new(0, 90 + SideWallAngle, 0));
        var door = wall.AddChild("Door", new(3.65f, DoorHeight, 0));
        // The trigger extends towards the camera, so that the door also hits figures in front of it.
        door.WithModel(Door).WithBoxCollider(new(DoorWidth + .8f, DoorHeight, .5f), new(.4f, -DoorHeight / 2, .1f), isTrigger: true);
        firehouse.fireTruckDoor = door.Add<WakeUpFireStationDoor>();
        firehouse.fireTruckDoor.door = door.Transform;
    }

    void AddBell()
    {
        Vector3 position = new(-3.15f, 2.75f, UpperFloorFrontZ - .2f);
        Add("Bell plate", position).WithModel(AlarmBellModels.Plate);
        var bell = Add("Alarm bell", position.Add(z: -.08f)).WithModel(AlarmBellModels.Bell);
        firehouse.alarm = bell.WithBoxCollider(new(1.7f, 1.9f, .8f), new(0, .1f, -.2f)).Add<WakeUpAlarmBell>();
        firehouse.alarm.alarmModelTransform = bell.Transform;
        firehouse.alarmParticles = Add(FireStationEffects.Ringing, position.Add(z: -.8f)).Require<ParticleSystem>();
    }
}
