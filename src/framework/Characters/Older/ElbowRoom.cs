namespace Mobbi;

/// <summary>Lets those who were put down in the same spot shuffle apart, so that none hides another from all fingers.</summary>
/// <example when="Meets people and animals" seen="PlayHouse/Playroom">`Add&lt;ElbowRoom&gt;().figures = [mei, leo]`</example>
public sealed class ElbowRoom : Component
{
    /// <summary>Units a second at which they part, and how far from the edge of the picture they stay.</summary>
    const float Speed = 1.2f, Edge = .5f;

    /// <summary>Whoever stands no more than so many widths behind somebody is hidden by him.</summary>
    const float Depths = 2;

    public IReadOnlyList<IMakesRoom> figures = [];

    /// <summary>From middle to middle, as the viewer sees them.</summary>
    public float width = .8f;

    protected override void OnLateUpdate()
    {
        for (int i = 0; i < figures.Count; i++)
            for (int other = i + 1; other < figures.Count; other++)
                if (figures[i].StandsFree && figures[other].StandsFree) Part(figures[i], figures[other]);
    }

    void Part(IMakesRoom first, IMakesRoom second)
    {
        var (one, other) = (first.Transform, second.Transform);
        var way = other.Position - one.Position;
        float lack = width * (first.Breadth + second.Breadth) / 2 - MathF.Abs(way.X);
        if (lack <= 0 || MathF.Abs(way.Z) > Depths * width || !IsInPicture(one) || !IsInPicture(other)) return;
        float step = MathF.CopySign(MathF.Min(lack, Speed * Time.Delta) / 2, way.X);
        one.Position = Camera.Of(this).Inside(one.Position.Add(x: -step), Edge);
        other.Position = Camera.Of(this).Inside(other.Position.Add(x: step), Edge);
    }

    // Those who wait beside it for their turn may all stand in one spot. While the view is elsewhere, its edges say nothing about them.
    bool IsInPicture(Transform one) =>
        Camera.Of(this).ToViewport(one.Position.Add(y: width)) is { X: >= 0 and <= 1, Y: >= 0 and <= 1, Z: > 0 };
}
