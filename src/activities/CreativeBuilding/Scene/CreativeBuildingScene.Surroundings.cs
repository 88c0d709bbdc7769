namespace Mobbi.CreativeBuilding;

sealed partial class CreativeBuildingScene
{
    void Surroundings()
    {
        Add("Ground", new(50, -1, 0)).With<BoxCollider>(box => box.Size = new(160, 2, 40));
        for (int i = 0; i < levels.Length; i++)
        {
            var stage = Add<Stage>(new(i * FreeBuildLevelTransition.transitionDistance, 0, 0), "Light");
            (stage.Mood, stage.Shaded) = (levels[i].Mood, new(new(-13, -1, -6), new(13, 11, 14)));
        }
        this.Pave(30, -2, 3, static (_, _, share) => Backdrops.Grass(share));
        this.RaiseHills();
    }
}
