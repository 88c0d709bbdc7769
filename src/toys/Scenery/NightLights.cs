namespace Toybox.Toys.Scenery;

/// <summary>Base class for the tappable lights of a night sky. Each light is an instance of a prefab at a random position.</summary>
/// <example section="Scenery and effects" seen="OnTheRoad/Camp">Derive from it and from `NightLight`</example>
public abstract class NightLights<T> : Component where T : NightLight
{
    /// <summary>Size of the box in which the night lights are scattered, in units.</summary>
    public Vector3 box = new(60, 15, 10);

    /// <summary>Range for the random scale of each night light.</summary>
    protected abstract FloatRange Sizes { get; }

    protected abstract T Template { get; }

    /// <summary>Returns a random position for a night light, within the box around a point.</summary>
    public Vector3 GetRandomRelativePosition(Vector3 relativeTo) =>
        relativeTo + new Vector3(RandomOffset(box.X), RandomOffset(box.Y), RandomOffset(box.Z));

    /// <summary>
    /// Called on every tap on a night light, before the light itself reacts. <see cref="NightLight.IsShining"/> still has its previous
    /// value.
    /// </summary>
    protected abstract void HandleTap(T light);

    /// <summary>Adds a night light at a random position within the box around a point.</summary>
    protected T Scatter(Vector3 around)
    {
        var light = Template.Object.Copy(Transform, GetRandomRelativePosition(around), isActive: true).Require<T>();
        light.Transform.LocalScale = new(Sizes.Lerp(GameRandom.NextValue));
        light.Transform.LocalEulerAngles = new(0, 0, GameRandom.Range(0, 360f));
        light.OnTap += _ => HandleTap(light);
        return light;
    }

    static float RandomOffset(float size) => GameRandom.Range(-size / 2, size / 2);
}
