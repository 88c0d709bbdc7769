namespace Mobbi.AirplaneAdventures;

/// <summary>Plays a sound when the ball hits another object.</summary>
public sealed class AudioOnCollisionBall : Component, ICollisionEnter
{
    public string ballHit = "ball_bounce";

    public void OnCollisionEnter(Contact contact) => Sound.Play(ballHit, Transform, volume: .7f);
}
