namespace Mobbi.UI;

/// <summary>Frequently asked questions, in their displayed order.</summary>
public class FAQListData : ISharedOnCopy
{
    public List<FAQItem> FAQs = [];

    public void EachItem(Action<FAQItem> action) => FAQs.ForEach(action);
}
