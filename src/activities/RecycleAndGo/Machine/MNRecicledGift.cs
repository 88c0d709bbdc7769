using SlotType = Mobbi.RecycleAndGo.MNSceneController.SlotType;

namespace Mobbi.RecycleAndGo;

/// <summary>What the machine makes of one mixture of bricks.</summary>
public class MNRecicledGift : BaseProp
{
    /// <summary>One for each slot, in any order.</summary>
    public SlotType[] slotsSequence = [];

    public GiftType type;

    public enum GiftType
    {
        None, Balloon, BeeHive, GreenPresent, Flag, SparklyStar, Teddy, Camera, Carrots, Flower, PineTree, PineApple, Pizza, Radio,
        BluePresent, Suitcase, Teapot, Trophy,
    }

    /// <summary>Whether just these were in the slots, and none besides.</summary>
    public bool IsMadeOf(IEnumerable<SlotType> chosen) => chosen.Order().SequenceEqual(slotsSequence.Order());
}
