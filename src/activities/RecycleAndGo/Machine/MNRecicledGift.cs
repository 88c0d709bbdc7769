using SlotType = Mobbi.RecycleAndGo.MNSceneController.SlotType;

namespace Mobbi.RecycleAndGo;

/// <summary>Gift that the recycling machine makes from a combination of bricks.</summary>
public class MNRecicledGift : BaseProp
{
    /// <summary>Slot contents required for this gift, in any order.</summary>
    public SlotType[] slotsSequence = [];

    public GiftType type;

    public enum GiftType
    {
        None, Balloon, BeeHive, GreenPresent, Flag, SparklyStar, Teddy, Camera, Carrots, Flower, PineTree, PineApple, Pizza, Radio,
        BluePresent, Suitcase, Teapot, Trophy,
    }

    /// <summary>Whether the given slot contents make this gift. Their order does not matter.</summary>
    public bool IsMadeOf(IEnumerable<SlotType> chosen) => chosen.Order().SequenceEqual(slotsSequence.Order());
}
