Console.WriteLine("Brinewake");
