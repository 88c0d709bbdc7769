using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Pet hotel with five boxes under a roof. The boxes are rearranged each time an owner leaves with a pet.</summary>
sealed class PickPetHotel : Component
{
    /// <summary>Delay between one door opening or closing and the next, in seconds.</summary>
    const float DoorInterval = .15f;

    /// <summary>Time that the boxes stay open for the player to memorise their contents, in seconds.</summary>
    const float OpenTime = 2;

    /// <summary>Boxes of the pet hotel. Tall boxes come last, so that normal pets do not take them up.</summary>
    public PickPetBox[] petBoxes = [];

    /// <summary>Layouts of the boxes, used in turn. Each one has a position for every box.</summary>
    public Vector3[][] configs = [];

    public Transform roof = null!;
    public ParticleSystem particles = null!;

    /// <summary>Index of the current layout in <see cref="configs"/>.</summary>
    int currentConfig;

    public void AddItem(IAttachable item)
    {
        bool isTall = item is PickPet { isTall: true };
        petBoxes.First(box => box.IsAvailable && (box.isTall || !isTall)).attachPoint.Attach(item);
    }

    /// <summary>Gives the player a sneak peek into the boxes, by opening all doors one by one and closing them again.</summary>
    public IEnumerator<Wait> ShowSneakPeak()
    {
        PickSceneController.Instance.PlayAudio(SFX.avet_multidoor_open);
        yield return Wait.For(ForEachDoor(static door => door.Open()));
        yield return Wait.Seconds(OpenTime - DoorInterval * petBoxes.Length);
        PickSceneController.Instance.PlayAudio(SFX.avet_multidoor_close);
        yield return Wait.For(ForEachDoor(static door => door.Close()));
    }

    IEnumerator<Wait> ForEachDoor(Action<PickBoxDoor> action)
    {
        foreach (var box in petBoxes)
        {
            action(box.door);
            yield return Wait.Seconds(DoorInterval);
        }
    }

    /// <summary>Returns the door of the box with a pet of the given species, or null if there is none.</summary>
    public PickBoxDoor? GetDoor(PickSceneController.AnimalType animalType) =>
        petBoxes.FirstOrDefault(box => box.Pet is { } pet && pet.animalType == animalType)?.door;

    public void SignalAllDoors()
    {
        foreach (var box in petBoxes) box.door.SignalDoor();
    }

    public void CloseAllDoors()
    {
        foreach (var box in petBoxes) box.door.Close();
    }

    public void SetAllItemsTouchable(bool value)
    {
        foreach (var box in petBoxes) box.IsTouchable = value;
    }

    /// <summary>Closes the doors and moves the boxes to the next layout.</summary>
    public IEnumerator<Wait> ShuffleBoxes()
    {
        CloseAllDoors();
        SetAllItemsTouchable(false);
        currentConfig = (currentConfig + 1) % configs.Length;
        PlaySound(SFX.avet_cloud_white_puff);
        particles.Play();
        var targets = configs[currentConfig];
        var starts = petBoxes.Select(static box => box.Transform.LocalPosition).ToArray();
        var roofPosition = roof.LocalPosition;
        yield return Over(.6f, progress =>
        {
            float boxProgress = MathF.Min(1, progress * 1.2f);
            for (int i = 0; i < petBoxes.Length; i++)
                petBoxes[i].Transform.LocalPosition = Curves.GetThrowPosition(starts[i], targets[i], height: 1, boxProgress);
            roof.LocalPosition = roofPosition.Add(y: 1.5f * MathF.Sin(progress * MathF.PI));
        });
    }

    public void DestroyAllItems()
    {
        foreach (var box in petBoxes) box.DestroyItem();
    }
}
