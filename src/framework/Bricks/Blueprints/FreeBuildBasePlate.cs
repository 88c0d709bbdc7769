namespace Mobbi;

/// <summary>Base plate on which a model is rebuilt. Unlike other bricks, it is not removed when it leaves the view.</summary>
public class FreeBuildBasePlate : KiroBrick
{
    protected override void OnBecameInvisible() { }
}
