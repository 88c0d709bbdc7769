namespace Mobbi.AirplaneAdventures;

/// <summary>Component that plays a sound when a ball collides with another object.</summary>
public sealed class AudioOnCollisionBall : Component, ICollisionEnter
{
    public string ballHit = "ball_bounce";

    public void OnCollisionEnter(Contact contact) => Sound.Play(ballHit, Transform, volume: .7f);
}
