using Toybox.Toys.Sounds;

namespace Mobbi.SchoolDays;

/// <summary>A place of the school at half size.</summary>
abstract class SchoolPlace : SubScene
{
    public override float ToySize => .5f;

    protected override SoundBook Book => SchoolSounds.Book;

    /// <summary>The seats of a toy. Whoever sits there keeps his own size, however large the toy is.</summary>
    protected static List<AttachPoint> SeatsOf(SceneObject toy)
    {
        var seats = toy.Points();
        foreach (var seat in seats) seat.Transform.LocalScale = Vector3.One / toy.Transform.LocalScale;
        return seats;
    }

    /// <summary>An effect that play starts.</summary>
    /// <param name="seconds">Until it ends by itself, if it does.</param>
    protected ParticleSystem Burst(Spray spray, Vector3 at, Transform on, float scale = 1, float? seconds = null)
    {
        var system = Add(spray, at, scale: scale, parent: on).Get<ParticleSystem>()!;
        system.PlaysOnStart = system.Prewarms = false;
        if (seconds is { } duration)
        {
            system.Loops = false;
            system.Duration = duration;
        }
        return system;
    }

    protected CelebrationConfetti Confetti()
    {
        var party = Add("Confetti");
        return party.With<CelebrationConfetti>(confetti =>
        {
            confetti.activeSceneCheckObject = Data.Object;
            confetti.confettiLeft = Cannon(new(0, 0, -50));
            confetti.confettiCenter = Cannon(new(180, 0, 0));
            confetti.confettiRight = Cannon(new(0, 0, 50));
        });

        ParticleSystem Cannon(Vector3 angles) =>
            Add(Spray.Confetti, parent: Add("Cannon", default, angles, parent: party.Transform).Transform).Get<ParticleSystem>()!;
    }
}
