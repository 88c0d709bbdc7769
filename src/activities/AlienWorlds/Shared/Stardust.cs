using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>Background touch area that emits sparks when the player taps or drags beside all objects.</summary>
public sealed class Stardust : Component, IPointerDown, IDragBegin, IDrag, IBackdrop
{
    const int SparksPerDrag = 2;
    const int SparksPerTap = 7;

    public ParticleSystem sparks = null!;

    public void OnPointerDown(PointerEvent pointer)
    {
        Sound.PlayIfIdle(SFX.spsh_constellation_sparkles_tail);
        EmitSparks(pointer, SparksPerTap);
    }

    void EmitSparks(PointerEvent pointer, int count)
    {
        if (DragPlane.CreateThrough(sparks.Transform.Position).GetPointUnder(pointer, Camera.Main) is not { } point) return;
        sparks.Transform.Position = point;
        sparks.Emit(count);
    }

    public void OnDragBegin(PointerEvent pointer) { }

    public void OnDrag(PointerEvent pointer) => EmitSparks(pointer, SparksPerDrag);
}
