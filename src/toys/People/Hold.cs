namespace Toybox.Toys.People;

/// <summary>Where toys hold things, told from their joints.</summary>
public static class Hold
{
    /// <summary>The middle of a palm, from the joint of its hand.</summary>
    public static readonly Vector3 Palm = new Vector3(0, -.22f, .08f) * Grid.Pitch;

    /// <summary>On the belly, from the joint of the body: for guitars.</summary>
    public static readonly Matrix4x4 Belly = Matrix4x4.CreateFromYawPitchRoll(.10f, -.12f, -.30f)
        * Matrix4x4.CreateTranslation(new Vector3(.08f, .40f, .60f) * Grid.Pitch);
}
