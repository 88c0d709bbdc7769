namespace Mobbi.ConstructionSite;

/// <summary>Mound of earth with the hole in its centre. A tap on it makes the digger dig.</summary>
public sealed class DigMound : Component, IPointerDown, IPointerUp
{
    public DiggerArm diggerArm = null!;
    public MeshRenderer meshRenderer = null!;

    double pointerTime;

    /// <summary>Depth of the hole in the mound, from 0 (filled in) to 1 (fully dug).</summary>
    public float Depth
    {
        get;
        set
        {
            field = value;
            MoundSurface.Rebuild(meshRenderer.Mesh, value);
        }
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        pointerTime = Time.Now;
        DigItController.Instance.PlayOneShot("stone_small");
        diggerArm.hole.dust.Transform.Position = pointer.WorldPosition;
        diggerArm.hole.dust.Emit(2);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (Time.Now - pointerTime < DiggerArm.MaxClickSeconds) diggerArm.CallTapDig();
    }
}
