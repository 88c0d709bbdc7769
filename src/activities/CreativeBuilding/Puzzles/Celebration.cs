namespace Mobbi.CreativeBuilding;

/// <summary>
/// Component for the celebration of a finished model: throws confetti from above and from both sides, and plays cheering and popping
/// sounds.
/// </summary>
public sealed class Celebration : Component
{
    /// <summary>Y coordinate at which the confetti in the centre starts to fall, in units.</summary>
    const float ConfettiHeight = 10;

    /// <summary>Distance between the finished building and the confetti in front of it, in units.</summary>
    const float ConfettiDistance = .3f;

    /// <summary>Distance between each edge of the view and the confetti at the side, in units.</summary>
    const float screenBoundsAllowance = .5f;

    /// <summary>Delay between the popping sounds of the confetti, in seconds.</summary>
    static readonly Wait confettiDelay = Wait.Seconds(1.35f);

    /// <summary>Particle effect of the confetti in the centre of the view. Starts when the object is activated.</summary>
    public SceneObject celebrationConfettiC = null!;

    /// <summary>Particle effect of the confetti at the left edge of the view. Starts when the object is activated.</summary>
    public SceneObject celebrationConfettiL = null!;

    /// <summary>Particle effect of the confetti at the right edge of the view. Starts when the object is activated.</summary>
    public SceneObject celebrationConfettiR = null!;

    public SoundSource aSourceOneShot = null!;

    public SoundClip? celebrationClip;

    /// <summary>Popping sounds of the confetti, which are played one after another.</summary>
    public SoundClip[] confettiClip = [];

    /// <summary>Starts the celebration with confetti and sounds.</summary>
    /// <param name="position">Position of the finished building.</param>
    /// <param name="camera">Camera to whose view the confetti is aligned.</param>
    public void Begin(Vector3 position, Camera camera)
    {
        float left = camera.GetLeftEdge(position).X + screenBoundsAllowance;
        float right = camera.GetRightEdge(position).X - screenBoundsAllowance;
        float depth = position.Z - ConfettiDistance;
        Throw(celebrationConfettiC, new(position.X, ConfettiHeight, depth));
        Throw(celebrationConfettiL, new(left, position.Y, depth));
        Throw(celebrationConfettiR, new(right, position.Y, depth));
        RunCoroutine(PlayConfettiAudio());
    }

    static void Throw(SceneObject confetti, Vector3 position)
    {
        confetti.Transform.Position = position;
        Restart(confetti);
    }

    /// <summary>Starts a confetti effect from the beginning, even if it is still active from an earlier celebration.</summary>
    static void Restart(SceneObject confetti)
    {
        confetti.IsActive = false;
        confetti.IsActive = true;
    }

    IEnumerator<Wait> PlayConfettiAudio()
    {
        aSourceOneShot.PlayOneShot(celebrationClip);
        foreach (var clip in confettiClip)
        {
            aSourceOneShot.PlayOneShot(clip);
            yield return confettiDelay;
            yield return Wait.NextFrame;
        }
    }
}
