namespace Mobbi.CreativeBuilding;

/// <summary>Component that throws confetti from above and from both sides, and plays cheering and popping sounds.</summary>
public sealed class Celebration : Component
{
    /// <summary>Y coordinate at which the confetti in the centre starts.</summary>
    const float ConfettiHeight = 10;

    /// <summary>Distance between the building and the confetti in front of it, in units.</summary>
    const float ConfettiDistance = .3f;

    /// <summary>Distance between each edge of the view and the confetti at the side, in units.</summary>
    const float screenBoundsAllowance = .5f;

    /// <summary>Delay between two popping sounds, in seconds.</summary>
    static readonly Wait confettiDelay = Wait.Seconds(1.35f);

    /// <summary>Confetti in the centre, which is thrown when the object is activated.</summary>
    public SceneObject celebrationConfettiC = null!;

    /// <summary>Confetti at the left edge of the view, which is thrown when the object is activated.</summary>
    public SceneObject celebrationConfettiL = null!;

    /// <summary>Confetti at the right edge of the view, which is thrown when the object is activated.</summary>
    public SceneObject celebrationConfettiR = null!;

    public SoundSource aSourceOneShot = null!;

    public SoundClip? celebrationClip;

    /// <summary>Popping sounds, which are played one after the other.</summary>
    public SoundClip[] confettiClip = [];

    /// <summary>Starts the celebration.</summary>
    /// <param name="position">Position of the building.</param>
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

    // Throws confetti at a position. Deactivates the object first, to restart confetti from an earlier celebration.
    static void Throw(SceneObject confetti, Vector3 position)
    {
        confetti.Transform.Position = position;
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
