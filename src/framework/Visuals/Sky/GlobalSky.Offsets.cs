namespace Mobbi;

public partial class GlobalSky
{
    /// <summary>Where the things of the sky are in one sub-scene, if not at their usual places.</summary>
    public sealed class SkyElementsOffset
    {
        public bool reposition;

        /// <summary>One for each; zero stands for its usual place.</summary>
        public Vector3[] newPosition = new Vector3[3];
    }
}
