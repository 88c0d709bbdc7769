namespace Mobbi;

/// <summary>What a model is rebuilt on. It stays, seen or not.</summary>
public class FreeBuildBasePlate : KiroBrick
{
    protected override void OnBecameInvisible() { }
}
