namespace Toybox;

public sealed class KeyCurve : IShared
{
    public float At(float time) => 1;
}
