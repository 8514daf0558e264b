namespace Quarvel.Corvane.Tests.Ui.Framework;

public sealed class ListTests : GameTest
{
    public ListTests() : base(culture: "en-US") => Kit.Backdrop(Interface);

    [Fact]
    public void Of_a_thousand_rows_only_those_in_view_are_made()
    {
        var rows = Kit.Rows(Kit.Box(Interface, "Crew", 420, 400));
        rows.Add(Enumerable.Range(0, 1000), static (row, i) => Kit.Text(row, text: $"Sailor {i}"), 40);
        Step();
        Assert.InRange(rows.Owner.Children.Count, 9, 11);
        var first = Find("Row0");
        Assert.Equal(PlaceOf(rows.View.Owner).Y, PlaceOf(rows.ShowRow(700)).Y, 1f);
        Step();
        Assert.False(first.Active);
        Assert.InRange(rows.Owner.Children.Count(static row => row.Active), 9, 13);
        Assert.Same(first, rows.ShowRow(0));
        Assert.True(first.ActiveInTree);

        rows.ShowRow(500);
        rows.Clear();
        rows.Add(Enumerable.Range(0, 12), static (row, i) => Kit.Text(row, text: $"Cook {i}"), 40);
        Step();
        Assert.Equal(0, rows.View.NormalizedPosition.Y, 0.01f);
        Assert.True(Find("Row11").ActiveInTree);
    }

    [Fact]
    public void Rows_are_as_high_as_their_content_and_what_one_reads_stays_in_place()
    {
        var rows = Kit.Rows(Kit.Box(Interface, "Talk", 300, 400), spacing: 0);
        rows.Add(Enumerable.Range(0, 60), static (row, i) => Kit.Text(row, text: string.Join(' ', Enumerable.Repeat("Ahoy", 10 + (i * 7 % 40)))));
        var read = rows.ShowRow(30);
        Assert.Equal(PlaceOf(rows.View.Owner).Y, PlaceOf(read).Y, 1f);
        for (var i = 0; i < 20; i++)
        {
            var before = PlaceOf(read).Y;
            rows.View.Content!.Position -= new System.Numerics.Vector2(0, 5);
            rows.Owner.Element!.RequestLayout();
            Step();
            Assert.Equal(before - (5 * 1.2f), PlaceOf(read).Y, 0.5f);
        }
        var height = rows.Owner.Element!.Height;
        read.GetInTree<Label>()!.Text = "Short";
        Step();
        Assert.True(rows.Owner.Element.Height < height - 20);
    }
}
