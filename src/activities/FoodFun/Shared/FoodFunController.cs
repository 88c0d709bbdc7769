namespace Mobbi.FoodFun;

/// <summary>The base of the five scene controllers: sounds by id and idle prompts, both only while the child is there.</summary>
/// <typeparam name="TAudioId">Its members are named like the entries of <see cref="audioAsset"/>.</typeparam>
public abstract class FoodFunController<T, TAudioId> : AbstractSceneController<T>
    where T : FoodFunController<T, TAudioId> where TAudioId : struct, Enum
{
    public AudioSourceAsset audioAsset = null!;

    /// <returns>The seconds that it lasts; 0 while the place is away.</returns>
    public float PlayAudio(TAudioId id) => audioAsset.Play(id);

    /// <summary>Lets a sound whose clips come in turn begin with the first again.</summary>
    public void ResetAudio(TAudioId id) => audioAsset.ResetAudio(Enum.GetName(id)!);

    /// <summary>Play goes on unseen in a place that has been left, and must not wake its prompts.</summary>
    public override void ResetTimeout()
    {
        if (IsActiveScene) base.ResetTimeout();
    }
}
