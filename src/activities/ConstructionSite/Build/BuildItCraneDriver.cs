namespace Mobbi.ConstructionSite;

/// <summary>Waves from the crane, watches what it carries, and cheers for each house.</summary>
public sealed class BuildItCraneDriver : DiggerDriver
{
    public string waveClip = "vo_character_yoo_hoo";
    public string cheerClips = "vo_character_cheer";

    public void Wave()
    {
        this.WaveAt(Camera.For(this).Transform, playHiClip: false);
        BuildItController.Instance.PlayAudio(waveClip);
    }

    public void Cheer()
    {
        animator.SetTrigger("Cheer");
        BuildItController.Instance.PlayAudio(cheerClips);
    }
}
