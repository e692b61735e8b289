namespace Tests.App;

public class PriorityQueueTests
{
    sealed class Item(string name = "") : PriorityQueueNode
    {
        public override string ToString() => name;
    }

    static string Leave(IPriorityQueue<Item> queue)
    {
        var order = new List<Item>();
        while (queue.Count > 0) order.Add(queue.Dequeue());
        return string.Join(" ", order);
    }

    [Fact]
    public void The_highest_leaves_first_and_equal_ones_in_the_order_they_came()
    {
        var queue = new MaxPriorityQueue<Item>(10);
        Item late = new("raised");
        queue.Enqueue(new("first4"), 4);
        queue.Enqueue(late, 0);
        queue.Enqueue(new("one"), 1);
        queue.Enqueue(new("second4"), 4);
        queue.Enqueue(new("three"), 3);
        queue.UpdatePriority(late, 2);
        Assert.Equal("first4 second4 three raised one", Leave(queue));
    }

    [Fact]
    public void Any_mix_of_coming_going_and_changing_keeps_the_order()
    {
        Dice.Seed(5);
        foreach (var (queue, sign) in new (IPriorityQueue<Item>, int)[] { (new MaxPriorityQueue<Item>(40), -1),
            (new PriorityQueue<Item>(40), 1) })
        {
            var inside = new List<Item>();
            for (var step = 0; step < 2000; step++)
            {
                var what = Dice.Whole(0, 4);
                if (what < 2 && queue.Count < 40)
                {
                    inside.Add(new());
                    queue.Enqueue(inside[^1], Dice.Whole(0, 6));
                }
                else if (what == 2 && inside.Count > 0)
                {
                    var gone = Dice.Pick(inside);
                    inside.Remove(gone);
                    queue.Remove(gone);
                    Assert.DoesNotContain(gone, queue);
                    Assert.False(queue.Contains(gone));
                }
                else if (inside.Count > 0) queue.UpdatePriority(Dice.Pick(inside), Dice.Whole(0, 6));
                Assert.Equal(inside.OrderBy(item => sign * item.Priority).ThenBy(item => item.InsertionIndex).FirstOrDefault(),
                    queue.First);
            }
        }
    }

    [Fact]
    public void What_cannot_be_done_says_why_and_changes_nothing()
    {
        var queue = new MaxPriorityQueue<Item>(1);
        Assert.Throws<InvalidOperationException>(queue.Dequeue);
        Item inside = new(), outside = new();
        queue.Enqueue(inside, 1);
        Assert.Contains("holds 1", Assert.Throws<InvalidOperationException>(() => queue.Enqueue(outside, 9)).Message);
        Assert.Throws<InvalidOperationException>(() => queue.Remove(outside));
        Assert.Equal([inside], queue);
        queue.Clear();
        queue.Enqueue(outside, 9);
        Assert.True(outside.InsertionIndex > inside.InsertionIndex);
    }
}
