namespace Mobbi.CreativeBuilding;

/// <summary>Celebrates a finished model with confetti from above and from both sides, and with cheering and popping sounds.</summary>
public sealed class Celebration : Component
{
    /// <summary>Y coordinate from which the confetti in the centre falls, in units.</summary>
    const float ConfettiHeight = 10;

    /// <summary>Distance of the confetti in front of the finished building, in units.</summary>
    const float ConfettiDistance = .3f;

    /// <summary>Distance of the side confetti from the edges of the view, in units.</summary>
    const float screenBoundsAllowance = .5f;

    /// <summary>Delay between the popping sounds of the confetti, in seconds.</summary>
    static readonly Wait confettiDelay = Wait.Seconds(1.35f);

    /// <summary>Confetti particle effect in the centre of the view. Starts when its object is activated.</summary>
    public SceneObject celebrationConfettiC = null!;

    /// <summary>Confetti particle effect at the left edge of the view. Starts when its object is activated.</summary>
    public SceneObject celebrationConfettiL = null!;

    /// <summary>Confetti particle effect at the right edge of the view. Starts when its object is activated.</summary>
    public SceneObject celebrationConfettiR = null!;

    public SoundSource aSourceOneShot = null!;

    public SoundClip? celebrationClip;

    /// <summary>Popping sounds of the confetti, played one after another.</summary>
    public SoundClip[] confettiClip = [];

    /// <summary>Starts the confetti and the sounds.</summary>
    /// <param name="position">Position of the finished building.</param>
    /// <param name="camera">Camera whose view determines the positions of the side confetti.</param>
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

    /// <summary>Restarts a confetti effect, even if it is still active from an earlier celebration.</summary>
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
