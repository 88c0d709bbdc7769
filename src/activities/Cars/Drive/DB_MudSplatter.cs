namespace Mobbi.Cars;

/// <summary>
/// Surface of the muddy road. Mud splashes where the player touches it, and where the car drives through a puddle. Some of the mud sticks
/// to the camera lens.
/// </summary>
public sealed class DB_MudSplatter : Component, IPointerDown
{
    /// <summary>Object pool of particle systems for the mud splashes, used in turn.</summary>
    public ParticleSystem[] mudSplatter = [];

    public DB_MudSplatterUI mudSplatterUI = null!;

    /// <summary>Index in <see cref="mudSplatter"/> of the particle system for the next mud splash.</summary>
    int index;

    // The stations are children of the road, which therefore also receives taps on attendants. These taps must not cause a splash.
    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        const float MaxHeight = .2f;
        if (pointer.WorldPosition.Y < Transform.Position.Y + MaxHeight) SpawnMudSplatter(pointer.WorldPosition);
    }

    public void SpawnMudSplatter(Vector3 position)
    {
        Sound.Play("sfx_cr_mobbi_mudSplash", Transform);
        CameraEffects.Instance?.ShakeCamera(.3f, .1f);
        mudSplatterUI.ShowMudSplatterUI();
        var splash = mudSplatter[index];
        splash.Stop(clear: true);
        splash.Transform.Position = position with { Y = Transform.Position.Y };
        splash.Play();
        index = (index + 1) % mudSplatter.Length;
    }
}
