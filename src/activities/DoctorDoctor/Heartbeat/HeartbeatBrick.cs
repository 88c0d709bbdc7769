namespace Mobbi.DoctorDoctor;

/// <summary>Wall brick that shows whether the patient's heart is healthy.</summary>
sealed class HeartbeatBrick : AbstractTappable
{
    public SpriteRenderer heartContainer = null!;
    public Texture inactiveHeart = null!;
    public Texture goodHeart = null!;
    public Texture badHeart = null!;

    public enum HeartState { Inactive, Bad, Good }

    /// <summary>Shows another heart, which does not throb yet.</summary>
    public void SetHeartState(HeartState state)
    {
        StopThrobbing();
        heartContainer.Texture = state switch
        {
            HeartState.Inactive => inactiveHeart,
            HeartState.Bad => badHeart,
            HeartState.Good => goodHeart,
            _ => throw new ArgumentOutOfRangeException(nameof(state), "Unrecognized heart state"),
        };
    }

    public void Throb(int numTimes)
    {
        StopThrobbing();
        heartContainer.Transform.PunchScale(new(1.5f), seconds: 1, vibrato: 3, elasticity: 0).Repeat(numTimes);
    }

    void StopThrobbing()
    {
        Tweening.Kill(heartContainer.Transform);
        heartContainer.SetScale(1);
    }

    protected override void HandleTap()
    {
        this.ShakeForAttention(5);
        Sound.Restart("brick_click", Transform);
    }
}
