namespace Mobbi.AirplaneAdventures;

/// <summary>Lets a ball be heard whenever it hits something.</summary>
public sealed class AudioOnCollisionBall : Component, ICollisionEnter
{
    public string ballHit = "ball_bounce";

    public void OnCollisionEnter(Contact contact) => Sound.Play(ballHit, Transform, volume: .7f);
}
