namespace Mobbi.RecycleAndGo;

/// <summary>Extension method that adds the prefabs of all gifts from the recycling machine.</summary>
static class GiftPrefabs
{
    public static void AddGifts(this SubScene scene, MNSceneController controller)
    {
        foreach (var gift in RecycledGiftDefinition.All)
        {
            var sceneObject = SubScene.MakeTemplate(scene.AddToyRoot($"{gift.Type}", new(0, -20, 0)));
            var toy = scene.Add(gift.Prefab, yaw: SubScene.FacingCamera, scale: gift.Scale, parent: sceneObject.Transform);
            if (gift.Radius > 0) StandOnEdge(toy.Transform, gift.Radius);
            var prop = gift.Type == MNRecicledGift.GiftType.SparklyStar
                ? sceneObject.Add<MNSparklyStar>(star => star.star = toy.Require<Toybox.Toys.Household.FlashingStar>())
                : sceneObject.Add<MNRecicledGift>();
            controller.recicledGifts.Add(prop);
            prop.type = gift.Type;
            prop.slotsSequence = gift.Slots;
            prop.holdPosition = HoldPosition.BothHands;
            prop.returnToOrigin = false;
        }
    }

    // Sets up a disc, such as a pizza, with its top towards the player.
    static void StandOnEdge(Transform disc, float radius)
    {
        disc.LocalPosition = new(0, radius, 0);
        disc.LocalEulerAngles = new(-90, SubScene.FacingCamera, 0);
    }
}
