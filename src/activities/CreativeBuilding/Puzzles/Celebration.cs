namespace Mobbi.CreativeBuilding;

/// <summary>Confetti from above and from both sides, with cheers and bangs.</summary>
public sealed class Celebration : Component
{
    /// <summary>How high the confetti in the middle begins, and how far it flies before the building.⧉2</summary>
    const float ConfettiHeight = 10;
    const float ConfettiDistance = .3f;

    /// <summary>How far within the picture its edges count, in units.</summary>
    const float screenBoundsAllowance = .5f;

    static readonly Wait confettiDelay = Wait.Seconds(1.35f);

    /// <summary>In the middle, at the left and at the right. Each throws its confetti when it is switched on.⧉3</summary>
    public SceneObject celebrationConfettiC = null!;
    public SceneObject celebrationConfettiL = null!;
    public SceneObject celebrationConfettiR = null!;

    public SoundSource aSourceOneShot = null!;

    public SoundClip? celebrationClip;

    /// <summary>Heard one after the other.</summary>
    public SoundClip[] confettiClip = [];

    /// <param name="position">Of the building.</param>
    public void Begin(Vector3 position, Camera camera)
    {
        float left = camera.LeftEdge(position).X + screenBoundsAllowance;
        float right = camera.RightEdge(position).X - screenBoundsAllowance;
        float depth = position.Z - ConfettiDistance;
        Throw(celebrationConfettiC, new(position.X, ConfettiHeight, depth));
        Throw(celebrationConfettiL, new(left, position.Y, depth));
        Throw(celebrationConfettiR, new(right, position.Y, depth));
        Run(PlayConfettiAudio());
    }

    // One that still lies there from the last time is thrown anew.
    static void Throw(SceneObject confetti, Vector3 from)
    {
        confetti.Transform.Position = from;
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
            yield return Wait.Frame;
        }
    }
}
