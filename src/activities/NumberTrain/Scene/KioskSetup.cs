namespace Mobbi.NumberTrain;

/// <summary>Adds the party station's kiosk, with a baker behind a shutter that the player can open.</summary>
static class KioskSetup
{
    public static void AddKiosk(this Scene scene, CelebrationStation station)
    {
        station.openClip = Sound.GetClip("shutter_open");
        station.closeClip = Sound.GetClip("shutter_close");
        var kiosk = scene.Add("Kiosk", new(-4.9f, 0, 2.6f), new(0, -12, 0), parent: station.Transform);
        kiosk.AddPart("House", KioskModels.Kiosk);
        Vector3 bakerPosition = new(0, KioskModels.CounterHeight - .2f, .1f);
        scene.Add(Toy.Animal("panda"), bakerPosition, yaw: 180, scale: 1.1f, kiosk.Transform, name: "Baker").DisableColliders();
        // The shutter hangs upside down on its hinge.
        var hinge = kiosk.AddChild("Hinge", KioskModels.HingePosition);
        hinge.AddPart("Shutter", KioskModels.Shutter, default, new(180, 0, 0));
        station.flapTransform = hinge.Transform;
        kiosk.AddTouchArea(new(2.6f, 3.4f, 1.4f), new(0, 1.7f, 0));
        kiosk.AddTapHandler(station.WindowTapped);
    }
}
