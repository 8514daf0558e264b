namespace Quarvel.Corvane.Interface;

/// <summary>
/// Base of the windows into which the player types what lets him in. None of them knows whether it is right: whoever asked hears what was
/// typed, once the window has closed.
/// </summary>
public abstract class CredentialsWindow<T, TRequest> : Window<T, TRequest>
    where T : CredentialsWindow<T, TRequest>, new() where TRequest : notnull
{
    readonly List<TextField> fields = [];
    Label textHeadline = null!;
    Label textDescription = null!;
    SceneObject body = null!;

    /// <summary>Makes the fields, in the order in which they are filled in.</summary>
    protected abstract void BuildFields();

    protected override void Build()
    {
        body = BuildBody(new WindowSize(new(0.05f, 0.35f), new(0.95f, 0.65f)));
        textHeadline = Kit.Headline(body, align: TextAlign.Center);
        textDescription = Kit.Text(body, align: TextAlign.Center);
        BuildFields();
        BuildButtons(body, count: 1);
    }

    protected TextField AddField(string term, bool isSecret)
    {
        var group = Kit.Column(body, term[(term.LastIndexOf('/') + 1)..], 6);
        Kit.Caption(group, term);
        var field = Kit.TextField(group);
        field.IsMasked = isSecret;
        field.Submitted += _ => GoOn(field);
        fields.Add(field);
        return field;
    }

    /// <summary>Adds a way out for who cannot fill in the fields. The window gives way to it.</summary>
    protected void AddWay(string term, Action taken) => Kit.SecondaryButton(body, term, () =>
    {
        OnButtonClose();
        taken();
    }).Sized(height: Look.TouchHeight);

    /// <summary>Shows the texts above the fields, and the one button that takes what was typed.</summary>
    protected void Introduce(string headline, string description, string button, Action<object?> taken)
    {
        textHeadline.Text = headline;
        textDescription.Text = description;
        textDescription.Owner.Active = description.Length > 0;
        SetBottomButtons([new TextButtonData(button, taken)]);
    }

    /// <summary>The player begins where something is missing.</summary>
    protected override void OnPopInCompleted() => Shown.Find(static field => field.Text.Length == 0)?.Focus();

    List<TextField> Shown => fields.FindAll(static one => one.Owner.ActiveInTree);

    void GoOn(TextField from)
    {
        var shown = Shown;
        if (from == shown[^1])
            OnButton1();
        else
            shown[shown.IndexOf(from) + 1].Focus();
    }
}
