namespace Mobbi.UI;

/// <summary>Questions and answers of the FAQ, in display order.</summary>
public class FAQListData : ISharedOnCopy
{
    public List<FAQItem> FAQs = [];

    public void EachItem(Action<FAQItem> action) => FAQs.ForEach(action);
}
