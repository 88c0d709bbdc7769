namespace Mobbi.ConstructionSite;

/// <summary>Buried treasure that sparkles in the hole and jingles when tapped.</summary>
public sealed class DigItSpawnedObject : Component, IPointerClick
{
    /// <summary>Minimum time between jingles of the tapped treasure, in seconds.</summary>
    const float ClickCooldown = .75f;

    public SceneObject particles = null!;
    public string tapClip = "coins_jingles";

    double lastClick;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (Time.Now - lastClick <= ClickCooldown) return;
        lastClick = Time.Now;
        DigItController.Instance.PlayOneShot(tapClip);
        Transform.Children[0].PunchScale(new(.15f, -.15f, .15f), seconds: .5f, vibrato: 6);
    }

    public void DisableParticles() => particles.IsActive = false;
}
