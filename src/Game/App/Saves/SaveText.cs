using System.Text;

namespace Game.App.Saves;

/// <summary>The text of save files. Its form is older than the game's present code and must stay as it is:
/// every value in quotes, a blank after each comma and inside the brackets of lists.</summary>
public static class SaveText
{
    const int DeepestNesting = 64;

    public static string Write(SaveNode node)
    {
        var text = new StringBuilder();
        Append(text, node);
        return text.ToString();
    }

    static void Append(StringBuilder text, SaveNode node)
    {
        if (node.Members is { } members)
        {
            text.Append('{');
            for (var i = 0; i < members.Count; i++)
            {
                var (name, value) = members.GetAt(i);
                if (i > 0) text.Append(", ");
                AppendQuoted(text, name);
                text.Append(':');
                Append(text, value);
            }
            text.Append('}');
        }
        else if (node.Items is { } items)
        {
            text.Append("[ ");
            for (var i = 0; i < items.Count; i++)
            {
                if (i > 0) text.Append(", ");
                Append(text, items[i]);
            }
            text.Append(" ]");
        }
        else AppendQuoted(text, node.Text);
    }

    static void AppendQuoted(StringBuilder text, string value)
    {
        text.Append('"');
        foreach (var letter in value)
            if (Escaped(letter) is { } code) text.Append('\\').Append(code);
            else text.Append(letter);
        text.Append('"');
    }

    static char? Escaped(char letter) =>
        letter switch { '\\' => '\\', '"' => '"', '\n' => 'n', '\r' => 'r', '\t' => 't', '\b' => 'b', '\f' => 'f', _ => null };

    /// <summary>Also accepts values without quotes, and free blanks. What is empty counts as missing.</summary>
    public static SaveNode Read(string text)
    {
        var reader = new Reader(text);
        var node = reader.Value(0);
        return reader.IsAtEnd ? node : throw reader.Fault("the end");
    }

    ref struct Reader(string text)
    {
        int at;

        public bool IsAtEnd
        {
            get
            {
                while (at < text.Length && char.IsWhiteSpace(text[at])) at++;
                return at == text.Length;
            }
        }

        public FormatException Fault(string wanted) => new($"{wanted} is expected at letter {at + 1} of {text.Length}");

        /// <summary>The next letter that is no blank, without going past it.</summary>
        char Next => IsAtEnd ? throw Fault("more") : text[at];

        bool Skip(char letter)
        {
            if (Next != letter) return false;
            at++;
            return true;
        }

        public SaveNode Value(int depth)
        {
            if (depth > DeepestNesting) throw Fault("less nesting");
            if (Skip('{')) return Object(depth);
            return Skip('[') ? List(depth) : Scalar();
        }

        SaveNode Object(int depth)
        {
            var node = new SaveNode();
            while (!Skip('}'))
            {
                var name = Scalar();
                if (!Skip(':')) throw Fault("':'");
                var value = Value(depth + 1);
                if (!IsEmpty(value)) node[name] = value;
                if (!Skip(',') && Next != '}') throw Fault("',' or '}'");
            }
            return node;
        }

        SaveNode List(int depth)
        {
            var items = new List<SaveNode>();
            while (!Skip(']'))
            {
                var value = Value(depth + 1);
                if (!IsEmpty(value)) items.Add(value);
                if (!Skip(',') && Next != ']') throw Fault("',' or ']'");
            }
            return SaveNode.List(items);
        }

        static bool IsEmpty(SaveNode node) => node.Members is null && node.Items is null && node.Text == "";

        string Scalar()
        {
            if (Skip('"')) return Quoted();
            var start = at;
            while (at < text.Length && text[at] is not (',' or ':' or '}' or ']' or '"' or '{' or '[')) at++;
            return at > start ? text[start..at].Trim() : throw Fault("a value");
        }

        string Quoted()
        {
            var start = at;
            while (at < text.Length && text[at] is not ('"' or '\\' or '\n' or '\r')) at++;
            // Nearly all values have no escapes, and are read here in one piece.
            if (at < text.Length && text[at] == '"') return text[start..at++];

            var value = new StringBuilder(text, start, at - start, 64);
            for (; at < text.Length; at++)
                switch (text[at])
                {
                    case '"':
                        at++;
                        return value.ToString();
                    case '\n' or '\r': break;
                    case '\\' when at + 1 < text.Length: value.Append(Unescaped()); break;
                    default: value.Append(text[at]); break;
                }
            throw Fault("a closing quote");
        }

        char Unescaped()
        {
            at++;
            if (text[at] != 'u' || at + 4 >= text.Length)
                return text[at] switch { 'n' => '\n', 'r' => '\r', 't' => '\t', 'b' => '\b', 'f' => '\f', var letter => letter };
            at += 4;
            return (char)ushort.Parse(text.AsSpan(at - 3, 4), System.Globalization.NumberStyles.HexNumber,
                System.Globalization.CultureInfo.InvariantCulture);
        }
    }
}
