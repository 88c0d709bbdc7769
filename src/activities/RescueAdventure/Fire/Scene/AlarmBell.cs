namespace Mobbi.RescueAdventure;

/// <summary>Red alarm bell on the fire station's wall.</summary>
static class AlarmBell
{
    static readonly Model model = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(Vector3.Zero, pitch: -90);
        mesh.SetPaint(Palette.Milk).AddCylinder(radius: .98f, height: .16f, edgeRadius: .06f);
        var bell = mesh.CreateSmoothProfile(new(.78f, .16f), new(.8f, .26f), new(.7f, .48f), new(.42f, .66f), new(0, .74f));
        mesh.SetPaint(StationColours.Red.WithGloss(.8f)).AddRevolved(32, bell);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, .78f, 0), radius: .17f, detail: 5);
    });

    /// <summary>Adds the alarm bell. Tapping it startles the firemen.</summary>
    public static void AddAlarmBell(this SubScene scene, SceneObject house)
    {
        var bell = house.AddChild("alarm", new(-.5f, 5.7f, -.4f)).WithModel(model);
        bell.AddTouchArea(1.3f);
        bell.Add<PlaySoundOnClick>(response =>
        {
            response.isAlarm = true;
            response.aSource = bell.Add<SoundSource>();
            response.audioClip = scene.FindSound("alarm_bell");
        });
    }
}
