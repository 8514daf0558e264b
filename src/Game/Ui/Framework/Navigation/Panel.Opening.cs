namespace Quarvel.Corvane.Interface;

public abstract partial class Panel
{
    /// <summary>Where the way back leads: to the panel from which this one was opened.</summary>
    public Panel? PreviousPanel { get; set; }

    /// <summary>
    /// Lets this panel's place be taken by another one; during a transition, as soon as that has ended. A panel that already lies on the
    /// way back keeps its own way.
    /// </summary>
    public void OpenPanel(Panel panel)
    {
        var onTheWayBack = this;
        while (onTheWayBack is not null && onTheWayBack != panel)
            onTheWayBack = onTheWayBack.PreviousPanel.Alive();
        OpenPanel(panel, onTheWayBack is null ? this : panel.PreviousPanel);
    }

    /// <summary>Opens the scene's panel of this type.</summary>
    public void OpenPanel<T>() where T : Panel
    {
        if (Manager?.FindPanel(typeof(T)) is { } panel)
            OpenPanel(panel);
    }

    /// <summary>As above, for panels from which the way back leads elsewhere.</summary>
    public void OpenPanel(Panel panel, Panel? previous)
    {
        panel.PreviousPanel = previous;
        SelectedPanel = panel;
        if (!TransitionPlaying && CurrentPanel != panel)
            Open(panel);
    }

    /// <summary>
    /// The one way back, for the arrow as for the back key: an unfolded menu folds, then to the page before, else to the panel before, else
    /// out of the scene.
    /// </summary>
    public virtual void GoBack()
    {
        if (Owner.GetInTree<QuickMenu>() is { IsOpen: true } menu)
        {
            menu.OnButtonClose();
            return;
        }
        if (CurrentPage is { } page && page.GoBack())
            return;
        if (PreviousPanel.Alive() is { } previous)
            OpenPanel(previous);
        else
            Manager?.Leave();
    }

    /// <summary>Decides what the scene's back button does while this panel shows. The source is the panel that asked for it.</summary>
    protected virtual void HandleBackButtonBehaviour(Panel sourcePanel)
    {
        if (PreviousPanel.Alive() is null)
            BackButton.Hide();
        else
            BackButton.Show(GoBack);
    }

    /// <summary>Opens what was asked for during the transition.</summary>
    protected virtual void OnPanelTransitionFinished(Panel panel)
    {
        if (SelectedPanel is { } selected && selected != panel)
            Open(selected);
        else
            SelectedPanel = null;
    }

    void Open(Panel panel)
    {
        if (CurrentPanel is not { } leaving)
        {
            BackButton.Hide();
            return;
        }
        leaving.PopOut(() =>
        {
            panel.HandleBackButtonBehaviour(this);
            panel.PopIn();
        });
    }
}
