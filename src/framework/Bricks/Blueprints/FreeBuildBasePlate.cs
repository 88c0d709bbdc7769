namespace Mobbi;

/// <summary>Base plate on which a model is rebuilt. Unlike other bricks, the base plate is not destroyed when it leaves the view.</summary>
public class FreeBuildBasePlate : KiroBrick
{
    protected override void OnBecameInvisible() { }
}
