namespace Mobbi.UnderTheSea;

/// <summary>
/// Lays out the flowers of a round. The bossy fish fetches them from the shop in its mouth, swims along the row and drops them one by one.
/// </summary>
sealed class FlowerDelivery(BossyFish fish)
{
    const float spacing = 1;

    /// <summary>Height above a slot or the sea floor from which the fish drops a flower, in units.</summary>
    const float DropHeight = 1;

    const float DroppingSwimSmoothing = .05f;

    /// <summary>Offset from the first flower's position to the point where the fish starts its approach, in units.</summary>
    static readonly Vector3 approachOffset = new(-1, 2 * DropHeight, 0);

    static readonly int hasLoadHash = Animator.Hash("hasLoad");

    static BossyFishActivityController Game => BossyFishActivityController.Instance;

    Vector3 OutsideShop => fish.shopEntryRef.Position - Vector3.UnitZ;

    Vector3 InsideShop => fish.shopEntryRef.Position + Vector3.UnitZ;

    /// <summary>Makes the fish fetch the flowers of the pattern from the shop and drop them into their slots.</summary>
    /// <param name="completePattern">Colour index of the flower for each slot.</param>
    /// <param name="occupiedSlots">Whether the fish fills each slot. The player fills the others.</param>
    public IEnumerator<Wait> FillPatternRow(int[] completePattern, bool[] occupiedSlots)
    {
        yield return Wait.For(EnterShop());
        CreateSlotRow(completePattern, occupiedSlots);
        CarryFlowers(Game.SlottedFlowers);
        yield return fish.SwimTo(OutsideShop);
        yield return fish.SwimTo(Game.Slots[0].Transform.Position + approachOffset);

        fish.Motion.SwimSmoothing = DroppingSwimSmoothing;
        var filledSlots = Game.Slots.Where((_, i) => occupiedSlots[i]).ToList();
        for (int i = 0; i < filledSlots.Count; i++)
        {
            yield return fish.SwimTo(filledSlots[i].Transform.Position.Add(y: DropHeight));
            fish.RunCoroutine(DropFlowerToSlotCoroutine(Game.SlottedFlowers[i], filledSlots[i]));
        }
        EndCarrying();
        yield return fish.SwimTo(fish.SwimTarget + new Vector3(2, 1, 0));
    }

    /// <summary>
    /// Makes the fish fetch the flowers that the player can choose from, and drop them in front of the row in random order.
    /// </summary>
    /// <param name="options">Colour indices of the flowers.</param>
    public IEnumerator<Wait> OfferFlowers(int[] options)
    {
        yield return Wait.For(EnterShop());
        List<int> shuffledOptions = [.. options];
        GameRandom.Shuffle(shuffledOptions);
        Game.OptionFlowers.Clear();
        Game.OptionFlowers.AddRange(shuffledOptions.Select(CreateFlower));
        CarryFlowers(Game.OptionFlowers);

        float gap = GetOptionGap(options.Length);
        var firstPosition = fish.optionsRef.Position.Add(x: -gap * (options.Length - 1) / 2);
        yield return fish.SwimTo(OutsideShop - Vector3.UnitZ);
        yield return fish.SwimTo(firstPosition + approachOffset);

        fish.Motion.SwimSmoothing = DroppingSwimSmoothing;
        for (int i = 0; i < options.Length; i++)
        {
            yield return fish.SwimTo(firstPosition + new Vector3(i * gap, DropHeight, 0));
            fish.RunCoroutine(DropOptionFlowerCoroutine(Game.OptionFlowers[i], firstPosition.Add(x: i * gap)));
        }
        EndCarrying();
    }

    /// <summary>
    /// Returns the spacing of the flowers that the player can choose from, in units. The fewer flowers, the wider the spacing.
    /// </summary>
    static float GetOptionGap(int flowerCount)
    {
        const int MaxFlowers = 6, MinFlowers = 2;
        return 1 + GeometryClasses.GetNormalizedProgressValue(flowerCount, MaxFlowers, MinFlowers, clamp: true);
    }

    IEnumerator<Wait> EnterShop()
    {
        yield return fish.SwimTo(OutsideShop);
        yield return fish.SwimTo(InsideShop);
    }

    void CreateSlotRow(int[] completePattern, bool[] occupiedSlots)
    {
        // A row of the same length replaces the previous one without a visible change.
        bool isVisiblyNew = Game.Slots.Count != completePattern.Length;
        foreach (var old in Game.Slots) old.Object.Destroy();
        Game.Slots.Clear();
        Game.SlottedFlowers.Clear();
        for (int i = 0; i < completePattern.Length; i++)
        {
            var position = fish.patternSlotsRef.Position.Add(x: (i - (completePattern.Length - 1) / 2f) * spacing);
            var slot = fish.slotPrefab.Copy(position: position, isActive: true).Require<Slot>();
            slot.ColorIndex = completePattern[i];
            Game.Slots.Add(slot);
            if (isVisiblyNew) GrowIn(slot.Transform);
            if (occupiedSlots[i]) Game.SlottedFlowers.Add(CreateFlower(completePattern[i]));
        }
    }

    static void GrowIn(Transform slot)
    {
        slot.LocalScale = default;
        slot.ScaleTo(1, seconds: .4f).WithEase(Ease.OutBack);
    }

    Flower CreateFlower(int colourIndex)
    {
        var flower = fish.flowerPrefab.Copy(isActive: false).Require<Flower>();
        flower.SetColor(colourIndex);
        return flower;
    }

    void CarryFlowers(List<Flower> flowers)
    {
        fish.animator.SetBool(hasLoadHash, true);
        new MouthGrips(fish.carryingSingleFlowerRef, fish.carryingTwoFlowersRefs, fish.carryingThreeFlowersRefs).Hold(flowers);
    }

    void EndCarrying()
    {
        fish.animator.SetBool(hasLoadHash, false);
        fish.Motion.SwimSmoothing = FishMotion.DefaultSwimSmoothing;
    }

    IEnumerator<Wait> DropFlowerToSlotCoroutine(Flower flower, Slot slot)
    {
        const float TurnSpeed = 90;
        var flowerTransform = MouthGrips.Release(flower);
        Vector3 start = flowerTransform.Position;
        Vector3 target = slot.Transform.Position;
        float turnVelocity = 0;
        flower.AssignSlot(slot);
        yield return fish.Over(Vector3.Distance(start, target) / flower.sinkSpeed, progress =>
        {
            flowerTransform.Position = Vector3.Lerp(start, target, progress);
            flowerTransform.Rotate(y: TurnSpeed * Time.Delta);
            flowerTransform.TurnTowards(slot.Transform.Rotation, ref turnVelocity, seconds: .67f);
        });
        flower.PlaySnapSxf();
        flower.Interactable = true;
        flowerTransform.SetPose(target, slot.Transform.Rotation);
    }

    IEnumerator<Wait> DropOptionFlowerCoroutine(Flower flower, Vector3 targetPos)
    {
        var flowerTransform = MouthGrips.Release(flower);
        var startPosition = flowerTransform.Position;
        var startRotation = flowerTransform.Rotation;
        flower.dropRotation = Angle.Euler(-45, GameRandom.Range(-45, 45f), 0);
        flower.dropPos = GetDropPosition(targetPos, flower.dropRotation);
        yield return fish.Over(Vector3.Distance(startPosition, flower.dropPos) / flower.sinkSpeed, progress =>
        {
            var position = Vector3.Lerp(startPosition, flower.dropPos, progress);
            flowerTransform.SetPose(position, Blend.Lerp(startRotation, flower.dropRotation, progress));
        });
        flower.Interactable = true;
    }

    /// <summary>
    /// Returns the position for a tilted flower that puts its head above the target. This stops flowers that lean towards each other from
    /// overlapping.
    /// </summary>
    static Vector3 GetDropPosition(Vector3 target, Quaternion rotation)
    {
        const float StemLength = .6f;
        var stemDirection = Vector3.Transform(Vector3.UnitY, rotation);
        return target.Add(x: -StemLength * stemDirection.X);
    }
}
