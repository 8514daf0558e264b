namespace Quarvel.Corvane.Interface;

/// <summary>Questions of one category, behind a heading of the <see cref="FAQWindow"/>.</summary>
public sealed class FAQPage : Component
{
    FAQListController listController = null!;

    public required FAQCategory Category { get; init; }

    public void Init() => listController.Init(Category);

    protected override void Created()
    {
        Owner.Add(new Column());
        listController = Kit.Box(Owner, "Questions").Sized(share: 1).Add(new FAQListController());
        Init();
    }
}
