using Toybox.Toys.Household;

namespace Mobbi.RescueAdventure;

/// <summary>Adds the police station with its two open rooms: the jail cell and the toilet room.</summary>
static class PoliceStationSetup
{
    /// <summary>Z coordinate of the police station's front wall.</summary>
    public const float FrontZ = .5f;

    /// <summary>Adds the police station, and returns the places in it that dragged characters snap to.</summary>
    public static PoliceStationPegs AddPoliceStation(this SubScene scene)
    {
        using var _ = scene.WithOrigin(new(0, 0, FrontZ));
        var house = scene.Add("Station", scale: scene.ToyScale).WithModel(PoliceStationModel.Model);
        PoliceStationPegs pegs = new(scene.AddJail(house), scene.AddToilet());
        // Characters dropped in front of the bars look for a peg of the cell first, even if the toilet is nearer.
        pegs.Jail.jailPeg.Transform.Parent = pegs.Jail.Transform;
        pegs.Toilet.Transform.Parent = house.Transform;
        scene.Add(Toy.Lantern(Palette.Honey), new(-2.08f, 1.9f, -.35f)).WithWallHook();
        scene.Add(Toy.Lantern(Palette.Honey), new(1.25f, 1.9f, -.35f)).WithWallHook();
        scene.AddCellLight();
        return pegs;
    }

    // Adds the light of the jail cell, which also falls into the yard.
    static void AddCellLight(this SubScene scene) =>
        scene.Add("Cell light", new(PoliceStationModel.Cell.X * scene.ToyScale, 1.8f, -.3f)).Add<Glow>(static glow =>
        {
            glow.Colour = new Colour(0xFFC468);
            glow.Radius = .1f;
            glow.Range = 4.5f;
        });

    static BaseSnapPeg AddToilet(this SubScene scene)
    {
        float x = PoliceStationModel.ToiletRoom.X * scene.ToyScale;
        var bowl = scene.Add(Toy.Toilet(Palette.Honey), new(x, .03f, .85f));
        bowl.GetOrAddJointHandle(Joint.Lid).LocalEulerAngles = new(98, 0, 0);
        bowl.Add<TappableEffect>(effect =>
        {
            effect.particlesVFX = [scene.AddBurst(ParticleEffect.Splash, new(0, .5f, -.05f), bowl.Transform, seconds: .4f)];
            effect.restartVFXTime = 1.5f;
            effect.tapSound = "toilet_flush";
        });
        return scene.AddSnapPeg<BaseSnapPeg>("Toilet peg", new(x, .5f, .8f));
    }
}
