namespace Mobbi.Treehouse;

/// <summary>Creates the musical props at the campfire: a radio on a log, and a guitar for the figures.</summary>
static class MusicalProps
{
    /// <summary>Adds the radio and the guitar.</summary>
    /// <param name="figures">Figures that can play the guitar.</param>
    public static CampMusic AddTo(EatScene scene, List<Tottle_TH> figures)
    {
        var music = scene.Add<CampMusic>(name: "Music");
        scene.Add(Toy.Log(length: 3), new(2.75f, 0, 1.25f), yaw: 8).AddTapResponse(sound: "sfx_wood_knock");
        music.radio = EatScene.AddProp(scene.Add(Toy.Radio(new(0xD9473B)), new(2.55f, .42f, 1.2f), yaw: 10), HoldPosition.None);
        music.radioMusicalNotes = scene.AddBurst(Radios.Notes, new(0, 1.4f, 0), music.radio.Transform, scale: .7f);
        var guitar = scene.Add(Toy.Guitar(Palette.Honey), new(-2.95f, 0, -1.7f), yaw: 14, scale: 1.15f);
        guitar.Add<Guitar>();
        music.guitar = EatScene.AddProp(guitar, HoldPosition.BothHands);
        music.guitar.AddAttachPoints(figures.Select(static figure => figure.GuitarHoldPoint));
        return music;
    }
}
