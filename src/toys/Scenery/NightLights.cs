namespace Toybox.Toys.Scenery;

/// <summary>The lights of a night sky: copies of one, scattered through the air, that all can be tapped.</summary>
/// <example when="Watches the scenery" seen="OnTheRoad/Camp">
/// Stars and fireflies: derive from `NightLight` and `NightLights&lt;T&gt;`
/// </example>
public abstract class NightLights<T> : Component where T : NightLight
{
    /// <summary>Where they are: around this object.</summary>
    public Vector3 box = new(60, 15, 10);

    /// <summary>The smallest and the largest.</summary>
    protected abstract FloatRange Sizes { get; }

    protected abstract T Template { get; }

    public Vector3 GetRandomRelativePosition(Vector3 relativeTo) =>
        relativeTo + new Vector3(RandomOffset(box.X), RandomOffset(box.Y), RandomOffset(box.Z));

    /// <summary>
    /// Is told of each tap before the light itself, which then still <see cref="NightLight.IsShining"/> only if it did before.
    /// </summary>
    protected abstract void HandleTap(T light);

    protected T Scatter(Vector3 around)
    {
        var light = Template.Object.Copy(Transform, GetRandomRelativePosition(around), isActive: true).Require<T>();
        light.Transform.LocalScale = new(Sizes.Lerp(Chance.Value));
        light.Transform.LocalAngles = new(0, 0, Chance.Range(0, 360f));
        light.OnTap += _ => HandleTap(light);
        return light;
    }

    static float RandomOffset(float size) => Chance.Range(-size / 2, size / 2);
}
