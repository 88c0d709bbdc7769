namespace Mobbi.HomeSweetHome;

/// <summary>Builds the night light beside the beds, which projects stars onto the nursery wall.</summary>
static class NightLight
{
    public static Starlight AddNightLight(this SubScene scene)
    {
        scene.Add(Toy.BedsideTable(), new(-1.58f, 0, 2.1f), scale: 1.15f);
        var lamp = scene.Add(BedtimeToys.StarLamp, new(-1.58f, .85f, 1.95f), name: "Night light");
        lamp.AddTouchArea(new Vector3(2.2f, 2.4f, 1), new(0, 1.1f, 0));
        var starlight = lamp.Add<Starlight>(static light => light.returnToOrigin = false);
        lamp.Add<MobbiTouchInput>().isDraggable = false;
        var shine = lamp.AddChild("Light", new(0, 1.3f, -.6f));
        starlight.vfx = shine;
        shine.Add<Glow>(static glow =>
        {
            glow.Colour = new(0xFFE08A);
            glow.Radius = 4;
            glow.Range = 11;
        });
        starlight.stars =
        [
            AddWallStar(-4.3f, 4.1f, size: .9f),
            AddWallStar(-3.6f, 2.5f, size: .6f),
            AddWallStar(-3, 4.9f, size: .55f),
            AddWallStar(.3f, 2.4f, size: .65f),
            AddWallStar(.9f, 4.2f, size: .95f),
            AddWallStar(1.35f, 3, size: .5f),
            AddWallStar(-4.9f, 3.2f, size: .5f),
        ];
        return starlight;

        // Adds a star-shaped spot of light to the nursery wall. The star is flat against the wall, so that it is not distorted.
        Transform AddWallStar(float x, float y, float size)
        {
            var star = scene.Add("Projected star", parent: shine.Transform);
            star.Transform.Position = new(x, y, BedtimeLayout.BackZ - .1f);
            star.AddRenderer(BedtimeToys.StarOfLight, RenderRole.Backdrop).Opacity = .38f;
            star.Transform.LocalScale = new(size);
            return star.Transform;
        }
    }
}
