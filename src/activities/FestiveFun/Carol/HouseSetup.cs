using Toybox.Toys.Sounds;

namespace Mobbi.FestiveFun;

/// <summary>Extension method that adds a house to the village square, with an animal living behind its shutters.</summary>
static class HouseSetup
{
    const float Z = 5.6f;

    /// <summary>Adds a half-timbered house with a window whose shutters the player can open.</summary>
    /// <param name="windowX">X coordinate of the window.</param>
    /// <param name="resident">Prefab of the animal behind the shutters.</param>
    public static void AddHouse(this CarolScene scene, float x, float windowX, Colour wallColour, Colour shutterColour, IPrefab resident)
    {
        var beamColour = wallColour.Mix(Palette.Night, .35f);
        scene.Add("House", new(x, 0, Z)).AddRenderer(CarolToys.CreateHouse(wallColour, beamColour, windowX - x));
        // Picture between the window and its shutters. The animal is seen from the front, so that one open shutter is enough to recognise
        // it.
        var picture = scene.Add("Who lives there", new(windowX, 4.85f, Z - .1f));
        var portrait = new Portrait(resident) { Width = 256, CloseUpJoint = Joint.Head, Yaw = 180, Pitch = 0 };
        picture.AddRenderer(portrait.CreateTexture(), new Vector2(2.5f));
        AddShutter(scene, windowX, side: -1, shutterColour);
        AddShutter(scene, windowX, side: 1, shutterColour);
    }

    /// <summary>Adds a window shutter to a house.</summary>
    /// <param name="side">-1 for the left shutter, 1 for the right one.</param>
    static void AddShutter(CarolScene scene, float windowX, int side, Colour colour)
    {
        float centreX = -side * .74f;
        var shutter = scene.Add("Shutter", new(windowX + side * 1.5f, 3.5f, Z - .15f));
        shutter.AddRenderer(Model.Create(mesh =>
        {
            mesh.SetPaint(colour.WithGloss(.3f)).AddStandingBox(centreX, 0, 0, new(1.46f, 2.8f, .22f), edgeRadius: .07f);
            mesh.SetPaint(Palette.Milk).AddStandingBox(centreX, .95f, -.1f, new(.9f, .9f, .12f), edgeRadius: .2f);
        }));
        shutter.AddTouchArea(new Vector3(1.5f, 2.8f, .6f), new(centreX, 1.4f, 0));
        shutter.Add<TappableWindowOrDoor>(window =>
        {
            window.swingingTransform = shutter.Transform;
            window.openRotation = new(0, -side * 125, 0);
        });
        Vector3 burstPosition = new(windowX, 4.8f, Z - 1);
        shutter.Add<TappableWindowFX_SING>().vfx =
        [
            scene.AddBurst(ParticleEffect.Confetti, burstPosition, scene.Add("Confetti").Transform, scale: .7f, seconds: 1),
            scene.AddBurst(ParticleEffect.Stars, burstPosition, scene.Add("Stars").Transform, scale: 1.4f, seconds: 1),
        ];
    }
}
