namespace Mobbi;

/// <summary>What a model is rebuilt on. Also out of the picture it stays.</summary>
public class FreeBuildBasePlate : KiroBrick
{
    protected override void OnBecameInvisible() { }
}
