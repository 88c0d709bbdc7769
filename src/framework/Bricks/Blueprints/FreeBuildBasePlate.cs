namespace Mobbi;

/// <summary>Base plate on which a model is rebuilt. Unlike other bricks, it is not destroyed when it is no longer visible.</summary>
public class FreeBuildBasePlate : KiroBrick
{
    protected override void OnBecameInvisible() { }
}
