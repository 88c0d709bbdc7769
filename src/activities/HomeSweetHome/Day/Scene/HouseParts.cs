namespace Mobbi.HomeSweetHome;

/// <summary>Builds the family's house, with its front door, windows and indoor lights.</summary>
sealed class HouseParts(SubScene scene, SceneController_ADAY home)
{
    public void Build()
    {
        var house = scene.Add("House", new(DayLayout.HouseX, 0, DayLayout.FrontZ));
        house.Transform.Sizing = Sizing.Toy;
        house.AddPart("Front", HouseModels.House);
        house.AddPart("Inside", HouseModels.Interior, new(0, 0, 4.4f));
        home.solarPanelChargingVFX = scene.AddBurst(ParticleEffect.Sparkles, new(0, 8, -1), house.Transform, scale: 1.6f);
        home.backLights = [AddHouseLight(house)];
        home.door = AddFrontDoor(house);
        home.wfhParentAfternoonPosition = scene.AddMarker("Window desk position", new(DayLayout.HouseX - 1.8f, 0, DayLayout.FrontZ + .75f));
        home.windows = [.. HouseModels.Windows.Select(window =>
        {
            Vector3 hinge = new(window.X - window.Width / 2, window.SillHeight, -.3f);
            return scene.Add(new Casement(window.Width, window.Height), hinge, parent: house.Transform).Require<PassageDoor>();
        })];
    }

    // Adds the illuminated back wall of the house, which is inactive until the lights are turned on. Only the back wall is illuminated, so
    // that the family members stand out against it at dinner.
    static SceneObject AddHouseLight(SceneObject house)
    {
        var light = house.AddPart("Light", HouseModels.Light, new(0, 0, 4.1f));
        light.AddChild("Shine", new(-2, 3.4f, -2.2f)).Add<Glow>(static glow =>
        {
            glow.Radius = 2;
            glow.Range = 12;
        });
        light.IsActive = false;
        return light;
    }

    // Adds the front door, which opens inwards and to the right, clear of those who wait outside or walk to their places inside.
    static PassageDoor AddFrontDoor(SceneObject house)
    {
        const float Width = HouseModels.DoorWidth;
        const float Height = HouseModels.DoorHeight;
        var doorLeaf = house.AddPart("Front door", HouseModels.Door, new(HouseModels.DoorX + Width / 2, 0, -.1f));
        doorLeaf.WithBoxCollider(new(Width, Height, .3f), new(-Width / 2, Height / 2, 0), isTrigger: true);
        return doorLeaf.Add<PassageDoor>(frontDoor =>
        {
            frontDoor.swingingTransform = doorLeaf.Transform;
            frontDoor.openRotation = new(0, 80, 0);
            frontDoor.openSound = SFX.default_door_open;
            frontDoor.closeSound = SFX.default_door_close;
        });
    }
}
