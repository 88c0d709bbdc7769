using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Five boxes under a roof. After each visit they jump about.</summary>
sealed class PickPetHotel : Component
{
    const float DoorInterval = .15f;
    const float OpenTime = 2;

    /// <summary>Tall ones last, so that a tall pet always finds one.</summary>
    public PickPetBox[] petBoxes = [];

    /// <summary>Where each box stands, in the same order. They take turns.</summary>
    public Vector3[][] configs = [];

    public Transform roof = null!;
    public ParticleSystem particles = null!;

    int currentConfig;

    public void DestroyAllItems()
    {
        foreach (var box in petBoxes) box.DestroyItem();
    }

    public void AddItem(IAttachable item)
    {
        bool isTall = item is PickPet { isTall: true };
        petBoxes.First(box => box.IsAvailable && (box.isTall || !isTall)).attachPoint.Attach(item);
    }

    /// <summary>The doors open one after the other, and close again.</summary>
    public IEnumerator<Wait> ShowSneakPeak()
    {
        PickSceneController.Instance.PlayAudio(SFX.avet_multidoor_open);
        yield return Wait.For(ForEachDoor(static door => door.Open()));
        yield return Wait.Seconds(OpenTime - DoorInterval * petBoxes.Length);
        PickSceneController.Instance.PlayAudio(SFX.avet_multidoor_close);
        yield return Wait.For(ForEachDoor(static door => door.Close()));
    }

    public void CloseAllDoors()
    {
        foreach (var box in petBoxes) box.door.Close();
    }

    public void SignalAllDoors()
    {
        foreach (var box in petBoxes) box.door.SignalDoor();
    }

    public PickBoxDoor? DoorOf(PickSceneController.AnimalType animalType) =>
        petBoxes.FirstOrDefault(box => box.Pet is { } pet && pet.animalType == animalType)?.door;

    public void SetAllItemsTouchable(bool value)
    {
        foreach (var box in petBoxes) box.IsTouchable = value;
    }

    public IEnumerator<Wait> ShuffleBoxes()
    {
        CloseAllDoors();
        SetAllItemsTouchable(false);
        currentConfig = (currentConfig + 1) % configs.Length;
        PlaySound(SFX.avet_cloud_white_puff);
        particles.Play();
        var starts = petBoxes.Select(static box => box.Transform.LocalPosition).ToArray();
        var roofPosition = roof.LocalPosition;
        yield return Over(.6f, progress =>
        {
            for (int i = 0; i < petBoxes.Length; i++)
                petBoxes[i].Transform.LocalPosition = Curves.Throw(starts[i], configs[currentConfig][i], 1, MathF.Min(1, progress * 1.2f));
            roof.LocalPosition = roofPosition.Add(y: 1.5f * MathF.Sin(progress * MathF.PI));
        });
    }

    IEnumerator<Wait> ForEachDoor(Action<PickBoxDoor> act)
    {
        foreach (var box in petBoxes)
        {
            act(box.door);
            yield return Wait.Seconds(DoorInterval);
        }
    }
}
