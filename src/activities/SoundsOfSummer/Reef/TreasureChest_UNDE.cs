namespace Mobbi.SoundsOfSummer;

/// <summary>Treasure chest that opens as a reward in the memory game, and rattles when tapped.</summary>
public sealed class TreasureChest_UNDE : Component, IPointerClick
{
    public ParticleSystem[] particles = [];

    /// <summary>How long the treasure chest stays open, in seconds.</summary>
    public float chestOpendelay = 3;

    double startTime;

    public bool IsOpen { get; private set; }

    /// <summary>Opens the treasure chest, and returns how long it stays open, in seconds.</summary>
    public float OpenChest()
    {
        IsOpen = true;
        startTime = Time.Now;
        Sound.Restart(SFX.sosu_treasurechest_open, Transform);
        Object.TriggerAnimation("Open");
        foreach (var system in particles) system.Play();
        return chestOpendelay;
    }

    public void CloseChest()
    {
        IsOpen = false;
        Object.TriggerAnimation("Close");
        foreach (var system in particles) system.Stop();
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (IsOpen) return;
        Sound.Restart(SFX.sosu_treasurechest_ontap, Transform);
        Object.TriggerAnimation("Shake");
    }

    protected override void OnUpdate()
    {
        if (IsOpen && Time.Now - startTime >= chestOpendelay) CloseChest();
    }
}
