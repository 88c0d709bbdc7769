namespace Mobbi.ConstructionSite;

/// <summary>Crane driver who waves at the player, watches the brick on the hook, and cheers when a house is finished.</summary>
public sealed class BuildItCraneDriver : DiggerDriver
{
    public string waveClip = "vo_character_yoo_hoo";
    public string cheerClips = "vo_character_cheer";

    public void Wave()
    {
        this.WaveAt(Camera.GetCameraOf(this).Transform, playHiClip: false);
        BuildItController.Instance.PlayAudio(waveClip);
    }

    public void Cheer()
    {
        animator.SetTrigger("Cheer");
        BuildItController.Instance.PlayAudio(cheerClips);
    }
}
