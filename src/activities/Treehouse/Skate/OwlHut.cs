namespace Mobbi.Treehouse;

/// <summary>Creates the hut behind the half-pipe, with an owl behind the shutter and a radio on the ledge.</summary>
static class OwlHut
{
    /// <summary>Height of the hut's ledge above the ground, in units.</summary>
    const float LedgeHeight = 2.55f;

    /// <summary>Z coordinate of the front of the hut.</summary>
    const float FrontZ = 3.9f;

    /// <summary>Adds the hut behind the half-pipe, with the owl in its window.</summary>
    public static void AddTo(SkateScene scene)
    {
        scene.AddToyRoot("Hut", new(0, LedgeHeight, FrontZ)).AddRenderer(OwlHutModel.Model);
        float owlScale = AnimalSize.GetScaleForHeight("owl", 1.5f);
        scene.Add(Toy.Animal("owl"), new(0, LedgeHeight + .42f, FrontZ + .42f), SubScene.FacingCamera, owlScale)
            .AddTapResponse(sound: "vo_owl");
    }

    /// <summary>Adds the radio on the hut's ledge.</summary>
    public static Radio_TRSK AddRadio(SkateScene scene)
    {
        var radio = scene.Add(Toy.Radio(Palette.Poppy), new(1.02f, LedgeHeight + .02f, FrontZ - .4f), yaw: 12, scale: .85f);
        var player = radio.Add<Radio_TRSK>();
        player.radioNotes = scene.AddBurst(Radios.Notes, new(0, 1.2f, 0), radio.Transform);
        return player;
    }

    /// <summary>Adds the window shutter, which hides the owl until the player opens it.</summary>
    public static TappableWindowOrDoor AddShutter(SkateScene scene)
    {
        const float Width = OwlHutModel.WindowWidth;
        const float Height = OwlHutModel.WindowHeight;
        float hingeX = -Width / 2 * scene.ToyScale;
        Vector3 hinge = new(hingeX, LedgeHeight + .45f, FrontZ - .04f);
        var window = scene.AddToyRoot("Window", hinge);
        window.AddRenderer(OwlHutModel.Shutter);
        window.AddTouchArea(new Vector3(Width, Height, .3f), new(Width / 2, Height / 2, -.2f));
        return window.Add<TappableWindowOrDoor>(shutter =>
        {
            shutter.swingingTransform = window.Transform;
            shutter.openRotation = new(0, 140, 0);
        });
    }
}
