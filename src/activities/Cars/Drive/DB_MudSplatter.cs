namespace Mobbi.Cars;

/// <summary>The road, which splashes mud where a finger hits it and where a car drives through a puddle. Some lands on the lens.</summary>
public sealed class DB_MudSplatter : Component, IPointerDown
{
    /// <summary>Used in turn.</summary>
    public ParticleSystem[] mudSplatter = [];

    public DB_MudSplatterUI lens = null!;

    int index;

    // Stations stand on the road, but whoever taps an attendant means no mud.
    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        const float Ground = .2f;
        if (pointer.WorldPosition.Y < Transform.Position.Y + Ground) SpawnMudSplatter(pointer.WorldPosition);
    }

    public void SpawnMudSplatter(Vector3 position)
    {
        Sound.Play("sfx_cr_mobbi_mudSplash", Transform);
        CameraEffects.Instance?.ShakeCamera(.3f, .1f);
        lens.ShowMudSplatterUI();
        var splash = mudSplatter[index];
        splash.Stop(clear: true);
        splash.Transform.Position = position with { Y = Transform.Position.Y };
        splash.Play();
        index = (index + 1) % mudSplatter.Length;
    }
}
