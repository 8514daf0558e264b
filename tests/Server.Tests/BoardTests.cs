using Brinewake.Server.Boards;

namespace Brinewake.Server.Tests;

public sealed class BoardTests
{
    [Fact]
    public void A_board_keeps_its_order_while_scores_come_and_go()
    {
        var random = new Random(7);
        var players = Enumerable.Range(0, 6000).Select(_ => Guid.NewGuid()).ToArray();
        var expected = players.Take(2500).ToDictionary(static player => player, NewStanding);
        var board = new Board(expected.Values);
        for (var turn = 0; turn < 20_000; turn++)
        {
            var player = players[random.Next(players.Length)];
            if (turn % 3 == 0)
            {
                board.Remove(player);
                expected.Remove(player);
            }
            else
                board.Put(expected[player] = NewStanding(player));
        }
        var order = expected.Values.OrderByDescending(static one => one.Points).ThenBy(static one => one.At)
            .ThenBy(static one => one.Player).ToList();
        Assert.Equal(order, board.Take(0, players.Length));
        Assert.Equal(order[1990..2040], board.Take(1990, 50));
        Assert.All(order.Index(), entry => Assert.Equal(entry.Index + 1, board.FindRank(entry.Item)));
        order.ForEach(standing => board.Remove(standing.Player));
        Assert.Equal((0, 1), (board.Count, board.FindRank(order[0])));

        Standing NewStanding(Guid player) => new(player, random.Next(300), random.Next(50));
    }
}
