namespace Mobbi.AirplaneAdventures;

/// <summary>Firework rocket that launches after a random delay, rises for one second and explodes into confetti.</summary>
public sealed class ConfettiFirework : Component
{
    public LoadsOfLuggageController game = null!;
    public SceneObject particleFirework = null!;
    public ParticleSystem trail = null!;

    public void CallFirework() => RunCoroutine(ConfettiFireworkTrail());

    IEnumerator<Wait> ConfettiFireworkTrail()
    {
        yield return Wait.Seconds(GameRandom.Range(0, 3f));
        float speed = GameRandom.Range(3, 4f);
        game.PlayAudio(LoadsOfLuggageController.AudioId.Fireworks);
        trail.Play();
        yield return Over(1, _ => Transform.Position = Transform.Position.Add(y: speed * Time.Delta));
        trail.Stop();
        particleFirework.IsActive = true;
        CallAfter(2, Object.Destroy);
    }
}
