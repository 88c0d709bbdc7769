using Toybox.Toys.Sounds;

namespace Mobbi.Farm;

/// <summary>What the scenes of all five places say in the same way: viewpoint, sky, sounds, marks and scenery.</summary>
abstract class FarmPlace : SubScene
{
    public override float ToySize => .5f;

    /// <summary>Puts the camera there. On a narrow screen it steps back until it sees as much from left to right.</summary>
    protected void Frame(CameraPose pose, float field = 32)
    {
        LookFrom(pose);
        Data.overrideFOV = field;
        Data.fourToThreeScreenCamOffset = Vector3.Distance(pose.Position, pose.Pivot) / 4;
    }

    /// <summary>Lays the ground, and hangs the farm's sun and moon behind its hills.</summary>
    /// <param name="day">The light of the place while the sun is up.</param>
    /// <param name="z">Where the middle of the land is.</param>
    protected FarmSky AddLand(LandBackdrop land, Mood day, float z = 0)
    {
        const float BehindTheHills = 18;
        Add(land, new(0, 0, z));
        Stage.Mood = day;
        var sky = Add(SkyToys.Sky, new(0, 0, z + (land.Back + BehindTheHills) * ToySize)).Get<FarmSky>()!;
        sky.stage = Stage;
        sky.day = day;
        return sky;
    }

    protected void Play(string tune, string ambience)
    {
        Data.musicLoop = FarmSounds.Book.Clip($"mus_{tune}_loop");
        Data.ambientLoop = Sound.Clip($"ambience_{ambience}_loop");
    }

    protected SoundBank Bank(string name) => new(this, FarmSounds.Book, name);

    protected Transform Mark(string name, Vector3 at, float yaw = 0) => Add(name, at, new(0, yaw, 0)).Transform;

    /// <summary>Scenery that wobbles and sounds when it is touched, at each of some places on the ground.</summary>
    protected void Scatter(Toy toy, string sound, float scale, params ReadOnlySpan<(float X, float Z)> places)
    {
        foreach (var (x, z) in places) Add(toy, new(x, 0, z), yaw: 12 * MathF.Sin(x * 7), scale).Answers(sound);
    }

    /// <summary>A fence from left to right, so many lengths long.</summary>
    protected void AddFence(Vector3 from, int lengths, Colour colour)
    {
        for (int i = 0; i < lengths; i++)
            Add(Toy.Fence(colour, lastPost: i == lengths - 1), from.Add(x: (i + .5f) * Grid.Tile * ToySize)).Answers("sfx_wood_knock");
    }
}
