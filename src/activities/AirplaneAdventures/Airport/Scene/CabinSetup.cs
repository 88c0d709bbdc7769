using AudioId = Mobbi.AirplaneAdventures.AtTheAirportController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Extension methods that add the cabins of the airport: the toilet and the X-ray machine.</summary>
static class CabinSetup
{
    public static Toilet AddToilet(this Scene scene, AtTheAirportController airport)
    {
        var toilet = scene.AddCabin<Toilet>(airport, CabinModels.Toilet, -4.55f, Palette.Blossom.Mix(Palette.Berry, .3f));
        toilet.AddPeg(CabinModels.ToiletHeight, isSeat: true);
        toilet.doorTransform.Object.AddChild("Heart", new(CabinModels.DoorWidth / 2, 1.15f, .12f)).AddRenderer(CabinModels.ToiletDoorHeart);
        return toilet;
    }

    public static XRayMachine AddXRay(this Scene scene, AtTheAirportController airport)
    {
        var machine = scene.AddCabin<XRayMachine>(airport, CabinModels.XRay, -2.4f, Palette.Sky);
        machine.airport = airport;
        machine.AddPeg(CabinModels.XRayStepHeight, isSeat: false).OnItemAssign += machine.HandleItemOnPeg;
        AddScreen(machine);
        machine.gazzlePoints = [AddGazePoint(-3, 4), AddGazePoint(0, 0), AddGazePoint(3, 4)];
        return machine;

        Transform AddGazePoint(float x, float y) => machine.Object.AddChild("Gaze point", new(x, y, 3)).Transform;
    }

    // Adds a screen to the door of the X-ray machine, and a scan bar that moves across the screen.
    static void AddScreen(XRayMachine machine)
    {
        var door = machine.doorTransform.Object;
        machine.doorRenderer = door.AddChild("Screen", new(1.35f, 1.08f, .12f), new(0, 180, 0)).Add<SpriteRenderer>();
        machine.doorRenderer.Texture = XRayPictures.Blank;
        machine.doorRenderer.Size = new(2.25f, 2);
        machine.adultXRayTex = XRayPictures.Adult;
        machine.childXRayTex = XRayPictures.Child;
        machine.luggageXRayTexs = XRayPictures.Luggage;
        machine.Animator = door.AddChild("Bar", new(1.35f, .16f, .2f)).WithModel(CabinModels.ScanBar).Add<Animator>();
        machine.Animator.Controller = AirportAnimators.Scanner;
    }

    static T AddCabin<T>(this Scene scene, AtTheAirportController airport, Toy model, float x, Colour doorColour) where T : Cabin, new()
    {
        var root = scene.Add(model, new(x, 0, 3), yaw: 180, AirportScene.VisitorScale);
        var cabin = scene.OpenToVisitors(root.Add<T>(), new(x, 0, 1.5f));
        root.Add<Obstacle>().Size = new(3.5f, 2.6f);
        cabin.audioSourceAsset = airport.audioAsset;
        cabin.openSxfID = nameof(AudioId.Door_Cabin_Open);
        cabin.closeSfxID = nameof(AudioId.Door_Cabin_Close);
        cabin.doorTransform = AddDoor(root, doorColour);
        root.AddTouchArea(new(3.4f, 5.8f, .3f), new(0, 2.9f, -1.2f));
        root.AddTapHandler(cabin.OnDoorTap);
        return cabin;
    }

    static Transform AddDoor(SceneObject cabin, Colour colour)
    {
        var door = cabin.AddChild("Door", new(-CabinModels.DoorWidth / 2, .32f, 1.3f)).AddRenderer(CabinModels.Door);
        door.Colour = colour;
        door.Object.AddTouchArea(new(CabinModels.DoorWidth, 2.2f, .3f), new(CabinModels.DoorWidth / 2, 1.1f, 0));
        return door.Transform;
    }
}
