namespace Quarvel.Corvane.Interface;

/// <summary>
/// A place for what the server is asked for: a spinner, then the content, or a few words in its stead. After a failure they come with
/// another try.
/// </summary>
public sealed class AwaitedContent : Component
{
    const float WayWidth = 280;
    SceneObject loading = null!;
    SceneObject message = null!;

    public SceneObject Content { get; private set; } = null!;

    public static AwaitedContent Make(SceneObject parent, string name = "Awaited") => Kit.Column(parent, name).Sized(share: 1).Add(new AwaitedContent());

    public void ShowContent() => Show(Content);
    public void ShowLoading() => Show(loading);

    /// <param name="tryAgain">For what has failed.</param>
    public void Explain(string headline, string? text, Action? tryAgain = null)
    {
        foreach (var old in message.Children.ToArray())
            old.Destroy();
        Kit.Headline(message, headline, align: TextAlign.Center);
        if (text is not null)
            Kit.Text(message, text, align: TextAlign.Center);
        if (tryAgain is not null)
            Kit.SecondaryButton(message, "Ranking/Try again", tryAgain).Sized(WayWidth);
        Show(message);
    }

    protected override void Created()
    {
        Content = Kit.Column(Owner, "Content").Sized(share: 1);
        loading = Middle("Loading");
        Kit.Spinner(loading);
        message = Middle("Message");
        (message.Get<Column>()!.Stretches, message.Get<Column>()!.Spacing) = (false, Look.Margin);
        ShowContent();

        SceneObject Middle(string name)
        {
            var part = Kit.Column(Owner, name).Sized(share: 1);
            part.Get<Column>()!.Align = new(0.5f);
            return part;
        }
    }

    void Show(SceneObject part)
    {
        foreach (var other in new[] { Content, loading, message })
            other.Active = other == part;
    }
}
